import { reactive, toValue, watch } from 'vue'
import type { MaybeRefOrGetter } from 'vue'
import { onPullDownRefresh, onShow } from '@/phone/pages'
import { $http } from './http'
import type { RequestOptions } from './http'

type Answer = boolean | 0 | 1 | '0' | '1'

/** Who asks whether the user manages a project, and of which kind it is. */
const checks = {
  project: { method: 'api/Project/JudgeIsManager' },
  plans: { method: 'api/ConstructionPlan/PlanManager' },
  epoxy: { method: 'api/qel_Epoxy_PrjInfo/judgeIsManager', baseURL: 'PROC' },
} satisfies Record<string, Pick<RequestOptions, 'method' | 'baseURL'>>

type Kind = keyof typeof checks

const underWay = new Map<string, ReturnType<typeof askForRights>>()

/** The same rights asked for once, for a record that has to wait for them. Parts of a page that ask together share the answer. */
export function loadProjectRights(prjInfoId: string, kind: Kind = 'project') {
  const key = kind + prjInfoId
  const answer = underWay.get(key) ?? askForRights(prjInfoId, kind).finally(() => underWay.delete(key))
  underWay.set(key, answer)
  return answer
}

async function askForRights(prjInfoId: string, kind: Kind) {
  const [manages, roles] = await Promise.all([
    $http.post<Answer>({ ...checks[kind], data: { id: prjInfoId, prjInfoId } }),
    kind === 'plans'
      ? undefined
      : $http.post<string[]>({ method: 'api/Project/GetUserPrjRole', data: { prjInfoId } }),
  ])
  const held = roles?.result ?? []
  return {
    manages: manages.result === true || Number(manages.result) === 1,
    /** Plans the work and gives out its orders: who manages the project, or its construction. */
    managesWork: held.some((role) => ['1', '2'].includes(role)),
    roles: held,
  }
}

/**
 * What the user may do in a project, asked again each time that the page is shown. The pages of plans need no roles.
 * A getter as `prId` may give it later.
 */
export function useProjectRights(prId: MaybeRefOrGetter<string | undefined>, kind: Kind = 'project') {
  const nothing = () => ({ manages: false, managesWork: false, roles: [] as string[], isKnown: false })
  const rights = reactive(nothing())

  async function ask() {
    const prjInfoId = toValue(prId)
    if (!prjInfoId) return
    const known = await loadProjectRights(prjInfoId, kind)
    if (prjInfoId === toValue(prId)) Object.assign(rights, known, { isKnown: true })
  }

  onShow(ask)
  onPullDownRefresh(ask)
  watch(
    () => toValue(prId),
    () => {
      Object.assign(rights, nothing())
      void ask()
    },
  )

  return rights
}
