import type { ReservationCar } from '../records'

/** A vehicle on a form, which also knows the text of its emission standard. */
export interface Vehicle extends ReservationCar {
  emissionName: string
}

export const newVehicle = (): Vehicle => ({
  carNumber: '',
  emissionType: '',
  emissionName: '',
  carDriverId: '',
  carDriverName: '',
  carDriverPhone: '',
  addCarPeopleInputs: [],
})

const isComplete = ({ carNumber, emissionType, carDriverName }: Vehicle) =>
  !!(carNumber && emissionType && carDriverName)

export const isUntouched = ({ carNumber, emissionType, carDriverName, addCarPeopleInputs }: Vehicle) =>
  !carNumber && !emissionType && !carDriverName && !addCarPeopleInputs.length

/** The vehicles that come: the first one always, others if anything is filled in. Undefined while one of them is incomplete. */
export function comingVehicles([first, ...others]: [Vehicle, ...Vehicle[]]) {
  const coming = [first, ...others.filter((vehicle) => !isUntouched(vehicle))]
  return coming.every(isComplete) ? coming : undefined
}

/** The phone numbers of those who come in a vehicle. */
export const phonesIn = ({ carDriverPhone, addCarPeopleInputs }: Vehicle) => [
  carDriverPhone,
  ...addCarPeopleInputs.map(({ mobilePhone }) => mobilePhone),
]
