import { toPdf } from '../../core/pdf'
import { photoAddresses } from '../../core/photos'
import type { Store } from '../../core/store'

/** What people agree to when they take part in a project: its text is the same for all of them. */
export function agreementOf(store: Store, { prjCode, prjName }: { prjCode: string; prjName: string }) {
  const id = `${prjCode}-agreement.pdf`
  const file =
    store.files.find({ id }) ??
    store.files.put({ id, type: 'application/pdf', content: toPdf('薪资协议', [prjName, ...clauses]) })
  return { agreementName: '薪资协议', agreementAddress: photoAddresses(file).path }
}

const clauses = [
  '项目报酬按照双方在系统中确认的计薪方式核算。',
  '工时以施工人员在工单中的签入和签出记录为准。',
  '计薪方式变更后，须经施工人员重新确认方可生效。',
  '项目签收并收到全部款项后，报酬发放到施工人员的账户。',
]
