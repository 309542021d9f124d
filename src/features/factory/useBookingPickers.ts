import type { DictItem } from '@/core/records'
import { usePicker } from '@/core/usePicker'
import type { CrmCustomerEntry } from '@/features/contacts/records'
import type { ChosenProject, FactoryArea, FactoryInfo } from './records'

const choices = '/pages/suborder/reservation/emission'

/** The pages on which the forms of the factories let the user choose. */
export function useBookingPickers() {
  const { pick, updateUserVm } = usePicker()

  /** People whose phone numbers are taken can't be chosen again. */
  const pickPeople = (typeSelect: 1 | 2, taken: string[]) =>
    pick<CrmCustomerEntry[]>(
      '/pages/subItem/my_group/select_contacts',
      { typeSelect, beFrom: 'factory' },
      { record: taken },
    )

  return {
    updateUserVm,
    pickFactory: () => pick<FactoryInfo>(choices, { type: 1 }),
    pickStandard: () => pick<DictItem>(choices, { type: 2 }),
    pickArea: (id: string) => pick<FactoryArea>(choices, { type: 3, id }),
    pickProject: () => pick<ChosenProject>('/pages/suborder/reservation/listings'),
    pickPerson: async (taken: string[] = []) => (await pickPeople(1, taken))[0]!,
    pickPeople: (taken: string[]) => pickPeople(2, taken),
  }
}

export type BookingPickers = ReturnType<typeof useBookingPickers>
