/*
 * Lets users judge questions, either several passed at once or a single one with a result and a
 * remark. Status 0 is still open, 1 is passed and 2 is refused. Both routes fetch questions
 * through the same company check.
 */
import type { RefusalReason } from '@/features/exams/records'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { pointOf } from './library'

const refusalReasons = ['题目表述不清', '答案有误', '选项重复', '与知识点不符', '题目已存在']

export const audit: Calls = ({ on, store }) => {
  on('GET PROC api/kpCategory/failReason', () => refusalReasons.map((value): RefusalReason => ({ value })))

  on<{ idList: string[] }>('PUT PROC api/question/pass', ({ body, user }) => {
    // The whole batch is fetched and tested before any status changes, so one refused question
    // stops all of them. Questions that have already passed may be in it.
    const questions = (body.idList ?? []).map((id) => auditedQuestion(store, user, id))
    if (!questions.length) throw new Refusal('请选择题目')
    if (questions.some(({ status }) => status === 2)) throw new Refusal('题目已被他人审核为不通过')
    for (const question of questions) question.status = 1
  })

  on<{ id: string; result: boolean; remark: string }>('PUT PROC api/question/audit/:id', ({ body, user }) => {
    const question = auditedQuestion(store, user, body.id)
    const status = body.result ? 1 : 2
    // Who missed the reply sends the same result again.
    if (question.status !== 0 && question.status !== status) throw new Refusal('题目已被他人审核')
    Object.assign(question, { status, remark: body.remark })
  })
}

/** Questions are judged by the people of their company. */
function auditedQuestion(store: Store, user: User, id: string) {
  const question = store.questions.get(id)
  // Called for its refusal alone: the result is not used, but it throws when the user may not
  // reach the point.
  pointOf(store, user, question.pointId)
  return question
}
