import type { StepItem } from '@/components/steps'
import { timeSplice } from '@/core/dates'
import type { PrjInfo } from '../records'

type Dates = 'createTime' | 'actBeginTime' | 'actFinishTime' | 'actDeliverTime' | 'receivingTime'

const steps: [name: string, time: Dates][] = [
  ['立项', 'createTime'],
  ['施工中', 'actBeginTime'],
  ['已完工', 'actFinishTime'],
  ['交付中', 'actDeliverTime'],
  ['已收货', 'receivingTime'],
]

/** How far a project has come. One that is stopped stands where it was before. */
export function projectSteps(project: Pick<PrjInfo, Dates | 'prjStatus' | 'previousState'>) {
  const status = String(project.prjStatus)
  const before = ['6', '8'].includes(status) ? String(project.previousState) : status
  // What the customer has refused is still to be delivered.
  const reached = before === '4' ? '3' : before
  const list = steps.map(([planText, field], index): StepItem => ({
    planText,
    planName: timeSplice({ time: project[field], code: index ? '4' : '1', replce: '.' }),
    schedule: String(index) === reached ? '50%' : '100%',
  }))
  // Rework takes a project back to where it is worked on.
  return { list, active: before === '7' ? 1 : Number(reached) || 0 }
}
