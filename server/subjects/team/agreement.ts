import { keepDocument } from '../../core/files'
import type { Store } from '../../core/store'

/** What people agree to when they take part in a project: its text is the same for all of them. */
export function agreementOf(store: Store, { prjCode, prjName }: { prjCode: string; prjName: string }) {
  const lines = [prjName, ...clauses]
  const agreementAddress = keepDocument(store, `${prjCode}-agreement.pdf`, '薪资协议', lines)
  return { agreementName: '薪资协议', agreementAddress }
}

const clauses = [
  '项目报酬按照双方在系统中确认的计薪方式核算。',
  '工时以施工人员在工单中的签入和签出记录为准。',
  '计薪方式变更后，须经施工人员重新确认方可生效。',
  '项目签收并收到全部款项后，报酬发放到施工人员的账户。',
]
