/*
 * Stores a user's feedback with the sender's id and the time, and refuses it without content.
 */
import type { Feedback } from '@/features/account/records'
import { timeText } from '../../core/dates'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'

export const feedback: Calls = ({ on, store }) => {
  on<Feedback>('POST api/QelSysFeekbackProblem/AddFeekbackProblem', ({ body, user }) => {
    if (!body.content) throw new Refusal('请输入反馈问题')
    // Just these two fields are taken from the body; the rest is set here.
    const { content, contact } = body
    store.feedback.add({ content, contact, userId: user.id, createTime: timeText() })
  })
}
