import { computed } from 'vue'
import { useAction } from '@/core/useAction'
import { useServerRecord } from '@/core/useServerRecord'
import { showToast } from '@/phone/notices'
import type { ExaminingReport, ReportType } from './records'

/** The document that was last written of a project. `create` has the server write a new one. */
export function useReport(
  fileType: ReportType,
  gatherId: string | undefined,
  create: () => Promise<unknown>,
) {
  const report = useServerRecord<ExaminingReport>(
    'api/Project/GetExaminingReport',
    { fileType, gatherId },
    { reloadsOnShow: true },
  )
  const writing = useAction((_addressBefore?: string) => create(), {
    reload: report.refresh,
    isDone: (addressBefore) => report.data?.attPath !== addressBefore,
  })

  async function write() {
    const known = report.data?.attPath
    if (report.hasFailed) await report.refresh()
    // One that has just come into view may be all that the user wants.
    if (report.data?.attPath !== known) return showToast('已显示上次生成的报告')
    await writing.run(known)
  }

  /** Until then nobody knows whether there is one. */
  const isBusy = computed(() => writing.isRunning || (report.isLoading && !report.data))
  return { report, isBusy, write }
}
