/** What managers can do with a project in a status, by codes of dictionary "HY001"; the last one is the usual next step. */
export interface ProjectAction {
  name: string
  prjStatus: string
  /** It is asked why. */
  needsReason?: boolean
  /** The project can't be had back. */
  deletes?: boolean
}

const goOn: ProjectAction = { name: '继续施工', prjStatus: '2' }
const pause: ProjectAction = { name: '暂停', prjStatus: '4', needsReason: true }
const terminate: ProjectAction = { name: '中止', prjStatus: '5', needsReason: true }

const actions: Record<string, ProjectAction[]> = {
  1: [
    { name: '删除', prjStatus: '-1', deletes: true },
    { name: '开始施工', prjStatus: '2' },
  ],
  2: [pause, terminate, { name: '完成', prjStatus: '3' }],
  3: [goOn],
  4: [terminate, goOn],
  5: [goOn],
}

export const actionsOf = (prjStatus: string | number) => actions[prjStatus] ?? []
