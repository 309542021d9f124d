/*
 * Provides the action that stores whether a project is signed and then has the record reloaded.
 */
import { $http } from '@/core/http'
import { useAction } from '@/core/useAction'
import type { LoadedRecord } from '@/core/useRecord'
import { showToast } from '@/phone/notices'
import type { PrjDetail } from './records'

/** Notes whether the contract of a project is signed. */
export const useSigning = (project: LoadedRecord<PrjDetail>) =>
  useAction(
    async (isSigned: boolean) => {
      // The record must have loaded before the action runs.
      const { prjInfoId } = project.data!
      const signedStatus = isSigned ? 1 : 0
      await $http.post({
        method: 'api/Project/SignedStatusUpdate',
        data: { prjInforId: prjInfoId, signedStatus },
      })
      // Reached only once the request has succeeded, since a rejected one throws at the `await`.
      showToast('修改成功')
    },
    { reload: project.refresh, isRepeatable: true },
  )
