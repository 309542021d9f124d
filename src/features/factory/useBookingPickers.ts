import type { DictItem } from '@/core/records'
import { usePicker } from '@/core/usePicker'
import type { FactoryArea, FactoryInfo } from './records'

const choices = '/pages/suborder/reservation/emission'

/** The pages on which the forms of the factories let the user choose. */
export function useBookingPickers() {
  const { pick, updateUserVm } = usePicker()

  /** People whose phone numbers are taken can't be chosen again. */
  const pickPeople = (typeSelect: 1 | 2, taken: string[]) =>
    pick('/pages/subItem/my_group/select_contacts', { typeSelect, beFrom: 'factory' }, { record: taken })

  return {
    updateUserVm,
    pickFactory: () => pick(choices, { type: 1 }) as Promise<FactoryInfo>,
    pickStandard: () => pick(choices, { type: 2 }) as Promise<DictItem>,
    pickArea: (id: string) => pick(choices, { type: 3, id }) as Promise<FactoryArea>,
    pickProject: () => pick('/pages/suborder/reservation/listings'),
    pickPerson: async (taken: string[] = []) => (await pickPeople(1, taken))[0]!,
    pickPeople: (taken: string[]) => pickPeople(2, taken),
  }
}

export type BookingPickers = ReturnType<typeof useBookingPickers>
