/*
 * Decides from one table which actions a project offers. `isOffered` tests an entry against the
 * roles somebody holds and the project's status, while `changeTo` goes the other way and finds the
 * entry that leads to a given status.
 */
import type { PictureKey } from '@/core/pictures'
import type { UserPrjRole } from '@/features/team/records'

interface Action {
  name: string
  icon: PictureKey
  /** Who may do it: holders of one of these roles. */
  roles: UserPrjRole[]
  /** The statuses, codes of dictionary "A003", in which nobody may. */
  except: string[]
  /** The one to which it brings the project. */
  status?: string
}

/** What the sheet of a project offers, in its order. */
export const projectActions = [
  { name: '招工', icon: 'inviteSvg', roles: ['1'], except: [] },
  { name: '打卡范围', icon: 'Clock', roles: ['1', '2'], except: ['9'] },
  { name: '智能设备', icon: 'equipment', roles: ['1', '2', '3', '4'], except: ['9'] },
  { name: '隐私设置', icon: 'disposition', roles: ['1'], except: ['9'] },
  { name: '修改', icon: 'editImg', roles: ['1'], except: ['9'] },
  {
    name: '继续项目',
    icon: 'syop',
    roles: ['1', '2', '4'],
    except: ['0', '1', '2', '3', '5', '9'],
    status: '1',
  },
  { name: '暂停', icon: 'pause', roles: ['1', '2', '4'], except: ['5', '8', '9'], status: '8' },
  { name: '完工', icon: 'complete', roles: ['1'], except: ['0', '2', '3', '5', '6', '8', '9'], status: '2' },
  {
    name: '发起签收',
    icon: 'delivery',
    roles: ['1', '2'],
    except: ['0', '1', '5', '6', '8', '9'],
    status: '3',
  },
  { name: '中止', icon: 'abort', roles: ['1'], except: ['5', '6', '9'], status: '6' },
  { name: '项目附件', icon: 'attachmentsSvg', roles: ['1', '2', '3', '4'], except: ['9'] },
  { name: '转让项目', icon: 'transfer', roles: ['999'], except: ['9'] },
  { name: '返修', icon: 'againImg', roles: ['1'], except: ['0', '1', '2', '3', '6', '8', '9'], status: '7' },
  { name: '关闭', icon: 'colseSvg', roles: ['1'], except: ['1', '2', '3', '5', '6', '8'], status: '9' },
  { name: '扫码', icon: 'scanSvg', roles: ['1', '2', '3', '4'], except: ['9'] },
  { name: '货车预约', icon: 'truckSvg', roles: ['1', '2', '3', '4'], except: ['9'] },
] as const satisfies Action[]

/**
 * A union of the literal entries, which `as const` keeps; `satisfies` checks their shape without
 * widening them.
 */
export type ProjectAction = (typeof projectActions)[number]

/**
 * One shared role is enough, but a barred status outweighs any role. With role 2 in status 8, 继续项目
 * is offered and 暂停 is not. The status may come as a number, hence `String`: `includes` compares
 * strictly and would miss 8 among texts.
 */
export const isOffered = ({ roles, except }: Action, held: string[], status: string | number) =>
  roles.some((role) => held.includes(role)) && !except.includes(String(status))

/**
 * Each target status occurs once in the table, so the first match is the only one; a status that
 * no action leads to, such as 4, gives `undefined`.
 */
export const changeTo = (status: string): Action | undefined =>
  projectActions.find((action) => 'status' in action && action.status === status)
