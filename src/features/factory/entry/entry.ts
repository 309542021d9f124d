/*
 * Holds what the entry forms share: a blank entry, the choice of the interviewee, and the booking
 * that sends the entry together with the fields of the form itself.
 */
import { smartFactoryApi } from '@/components/factory/smartFactoryApi'
import { $store } from '@/core/store'
import { leaveWith } from '@/core/useForm'
import type { FactoryInfo, ReservationInput } from '../records'
import type { BookingPickers } from '../useBookingPickers'

/** What the forms for people and for goods both ask. */
export const newEntry = () => ({
  factory: undefined as FactoryInfo | undefined,
  applyReason: '',
  applyStartTime: '',
  intervieweeId: '',
  intervieweeName: '',
  intervieweePhone: '',
})
type Entry = ReturnType<typeof newEntry>

export async function pickInterviewee(entry: Entry, { pickPerson }: BookingPickers, taken: string[]) {
  // The entry is written only after the choice, so a rejected pick leaves it as it was.
  const { userId, customerName, mobilePhone } = await pickPerson(taken)
  entry.intervieweeId = userId
  entry.intervieweeName = customerName
  entry.intervieweePhone = mobilePhone
}

/**
 * `applyStartTime` stays in here: `reserve` does not read it from the entry, so the caller has to
 * pass it.
 */
type OwnFields = Omit<
  ReservationInput,
  'factoryId' | 'applyReason' | 'applyBy' | 'applyByCorp' | 'intervieweePhone'
>

/** Books the entry and leaves the form. */
export async function reserve({ factory, applyReason, intervieweePhone }: Entry, fields: OwnFields) {
  // A factory must have been chosen by now, since its id is read without a check.
  const { name = '', corpName = '' } = $store.userInfo
  await smartFactoryApi.postAddFactory({
    factoryId: factory!.id,
    applyReason,
    applyBy: name,
    applyByCorp: corpName,
    intervieweePhone,
    ...fields,
  } satisfies ReservationInput)
  // Reached only when the booking went through; a failed call leaves the form open.
  await leaveWith('提交成功')
}
