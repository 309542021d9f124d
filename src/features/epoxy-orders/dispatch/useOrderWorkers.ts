/*
 * Merges the workers stored on the server with the changes an order form still holds back, and
 * shows both as one list. `pick` and `remove` only write to `order`, which the caller owns, and
 * `send` later posts the additions before the deletions. Changing the main operator is different:
 * for a stored worker it is posted at once.
 */
import { computed, reactive } from 'vue'
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { useAction } from '@/core/useAction'
import { useRecord } from '@/core/useRecord'
import type { PrjManager } from '@/features/team/records'
import { showToast } from '@/phone/notices'
import type { EpoxyPlan, EpoxyPlanPersonItem } from '../records'
import { isOut } from '../work-day/workDayRules'
import type { OrderForm, OrderWorker } from './orderForm'

const post = <Data>(action: string, data: object) =>
  $http.post<Data>({ method: `api/qel_Epoxy_PlanPerson/${action}`, data, baseURL: 'PROC' })

/** Who carries out an order. Who comes and who goes waits until it is saved. */
export function useOrderWorkers(
  order: OrderForm,
  codes: () => Pick<EpoxyPlan, 'planCode' | 'prjCode'> | undefined,
) {
  const stored = useRecord(async () => {
    const { id: planId, prjId } = order
    if (!planId) return []
    const page = { page: 1, pageSize: 999, prjId, planId }
    const { items } = (await post<PageResult<EpoxyPlanPersonItem>>('page', page)).result
    // Those picked may have the order by now, though no answer said so.
    const takenBy = items.filter(({ status }) => !isOut(status)).map(({ userId }) => userId)
    // Dropped here, they aren't posted again by a repeated `send`. Someone whose stored assignment
    // is refused or closed stays picked and can be asked anew.
    order.picked = order.picked.filter(({ userId }) => !takenBy.includes(userId))
    return items
  })

  const rows = computed<OrderWorker[]>(() => {
    const { data = [] } = stored
    // Picked workers come first, so a picked main operator wins over the stored one: with A stored
    // as main and B picked as main, only B keeps the flag.
    const main = [...order.picked, ...data].find(({ isMain }) => isMain)
    const hidden = [...order.removed, ...order.picked.map(({ userId }) => userId)]
    const staying = data.filter(({ userId }) => !hidden.includes(userId))
    return [...staying, ...order.picked].map((worker) => ({
      ...worker,
      isMain: worker.userId === main?.userId,
    }))
  })
  /** Those who have the order. Who has refused it can be asked again. */
  const taken = computed(() => rows.value.filter(({ status }) => !isOut(status)))

  function pick(people: PrjManager[]) {
    // Must precede the read of `taken`: a stored worker who was to leave counts as present again
    // and isn't picked as a second row.
    order.removed = order.removed.filter((id) => !people.some(({ userId }) => userId === id))
    const isNew = ({ userId }: PrjManager) => !taken.value.some((worker) => worker.userId === userId)
    order.picked = [...order.picked, ...people.filter(isNew).map(toWorker)]
  }

  const mainChange = useAction(
    async ({ id, userId }: OrderWorker) => {
      // Clears the flag of a picked main operator, which would otherwise outrank the stored worker
      // in `rows`.
      order.picked = order.picked.map((worker) => ({ ...worker, isMain: worker.userId === userId }))
      if (id) await post('update', { id, isMain: true })
    },
    {
      reload: stored.refresh,
      isDone: ({ id }) => !!stored.data?.some((worker) => worker.id === id && worker.isMain),
    },
  )

  function remove({ id, userId, isMain }: OrderWorker) {
    if (isMain) return showToast('主操执行人员不能删除')
    if (id) order.removed = [...order.removed, userId]
    else order.picked = order.picked.filter((worker) => worker.userId !== userId)
  }

  /** Who comes goes first: only then can the main operator leave. */
  async function send() {
    await add()
    // `removed` holds user ids, but a deletion needs the id of the assignment, hence the lookup in
    // the list.
    const leaving = (stored.data ?? []).filter(({ userId }) => order.removed.includes(userId))
    if (!leaving.length) return
    try {
      for (const { id } of leaving) await post('delete', { id })
    } finally {
      // Who can't leave is there again.
      order.removed = []
      await stored.refresh()
    }
  }

  async function add() {
    if (!order.picked.length) return
    const { id: planId, prjId } = order
    const { planCode, prjCode } = codes() ?? {}
    // Taken from `rows`, where at most one user is main; a missing id marks those not stored yet.
    const planPersonBase = rows.value
      .filter(({ id }) => !id)
      .map(({ userId, isMain }) => ({ isMain, prjId, planId, userId, planCode, prjCode }))
    await post('add', { planPersonBase })
    await stored.refresh()
  }

  return reactive({ stored, rows, taken, pick, setMain: mainChange.run, remove, send })
}

/**
 * Status '0' makes `taken` count the worker at once, so picking the same person again adds
 * nothing.
 */
const toWorker = ({ userId, userName, headPath, phone, corpName }: PrjManager): OrderWorker => ({
  userId,
  name: userName,
  headImg: headPath ?? '',
  phone,
  corpName: corpName ?? '',
  status: '0',
  isMain: false,
})
