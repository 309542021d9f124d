import { reactive, ref } from 'vue'
import type { LoadedRecord } from '@/core/useRecord'
import { useAction } from '@/core/useAction'
import type { useClockRange } from '@/core/useClockRange'
import { showToast } from '@/phone/notices'
import type { WorkOrderDetail } from '../records'
import type { OrderChange } from './useOrderChange'

/** Signs the worker in or out, judged by where the phone is at the tap: outside of all places only out. */
export function useClocking(
  order: LoadedRecord<WorkOrderDetail>,
  range: ReturnType<typeof useClockRange>,
  change: OrderChange,
) {
  /** What is being done at the moment. */
  const step = ref('')

  async function clock() {
    const { workId, clockStatus, workOrderBy, workOrderByName } = order.data!
    const isSignIn = clockStatus !== 1
    step.value = '正在定位'
    const { rangeCode, ...place } = await range.locate()
    if (isSignIn && rangeCode === '2') return showToast('超出打卡范围禁止签入')
    if (rangeCode === '4') showToast('获取定位失败')

    step.value = isSignIn ? '正在签入' : '正在签出'
    const status = isSignIn ? 1 : 2
    await change(
      'api/WorkOrder/Clocking',
      { workId, workOrderBy, workOrderByName, ...place, status },
      { clockStatus: status },
    )
    if (rangeCode !== '4') showToast(isSignIn ? '已签入' : '已签出', { success: true })
  }

  const { run } = useAction(() => clock().finally(() => (step.value = '')))
  return reactive({ step, run })
}
