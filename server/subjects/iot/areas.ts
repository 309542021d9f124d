/*
 * Lists, adds, changes and removes the areas in which a project's devices stand, and offers the
 * checks that other code uses for them. An area belongs either to a project or to an epoxy plan,
 * and projectOfArea leads from both to one project. Access always depends on that project:
 * checkTeam asks for a role in it, and areaOf does so for an area known only by its id. Bindings
 * connect areas with devices, and only those with status 1 are in force.
 */
import type { PageResult } from '@/core/records'
import type { IotArea, IotAreaSettings, IotDeviceType } from '@/features/iot/records'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkRole } from '../projects/rights'

type Owner = Pick<IotAreaSettings, 'common_Type' | 'common_Id'>

/** How lists name the owner of areas. */
export interface OwnerQuery {
  prjInfoId: string
  type: number | string
}

/**
 * The type may come as text, so '2' and 2 both mean an epoxy plan, whose id then stands in
 * prjInfoId. Any other value counts as 1.
 */
export const ownerOf = ({ prjInfoId, type }: OwnerQuery): Owner => ({
  common_Type: Number(type) === 2 ? 2 : 1,
  common_Id: prjInfoId,
})

export const areas: Calls = ({ on, store }) => {
  on<PageQuery & OwnerQuery>(
    'POST PROC api/qel_IOT/iOT_GetAreaList',
    ({ body, user }): PageResult<IotArea> => {
      const owner = ownerOf(body)
      checkTeam(store, user, owner)
      // Paged before the devices are looked up, so this work is done only for the areas of one
      // page.
      const found = paged(store.iotAreas.list(owner), body)
      const items = found.items.map((area) => {
        const devices = store.iotBindings
          .list({ areaId: area.id, status: 1 })
          .map(({ deviceId }) => store.iotDevices.get(deviceId))
        const ofType = (type: IotDeviceType) => devices.filter(({ deviceType }) => deviceType === type)
        // Takes the last reading of each device of type '1'. A device without readings adds
        // nothing, so the values shown come from the first device that has one, or stay undefined.
        const readings = ofType('1').flatMap(({ id: deviceId }) =>
          store.iotReadings.list({ deviceId }).slice(-1),
        )
        return {
          ...area,
          temValue: readings[0]?.temValue,
          humValue: readings[0]?.humValue,
          humitureCount: ofType('1').length,
          cameraCount: ofType('3').length,
          airSwitchCount: ofType('2').length,
        }
      })
      return { ...found, items }
    },
  )

  on<IotAreaSettings>('POST PROC api/qel_IOT/iOT_AddArea', ({ body, user }) => {
    // A new area has no stored owner yet, so the one named in the body is checked.
    checkTeam(store, user, body)
    checkName(body)
    store.iotAreas.add(body)
  })

  on<Partial<IotAreaSettings> & { id: string }>('POST PROC api/qel_IOT/iOT_UpdateArea', ({ body, user }) => {
    // The owner is taken from the stored area and overrides the body. Otherwise an update could
    // move the area into a project in which the user has no role.
    const { id, common_Type, common_Id, common_String } = areaOf(store, user, body.id)
    checkName(body)
    store.iotAreas.change(id, { ...body, common_Type, common_Id, common_String })
  })

  on<{ id: string }>('POST PROC api/qel_IOT/iOT_DeleteArea', ({ body, user }) =>
    removeArea(store, areaOf(store, user, body.id).id),
  )
}

/** Removes an area; its devices can be bound to another one. */
export function removeArea(store: Store, areaId: string) {
  // A binding left behind with status 1 would keep its device taken, since adding it elsewhere
  // looks for such bindings.
  for (const { id } of store.iotBindings.list({ areaId })) store.iotBindings.remove(id)
  store.iotAreas.remove(areaId)
}

/** Lets the devices of a closed project serve another one; its areas keep them, to bind them again. */
export function freeDevices(store: Store, prjInfoId: string) {
  // The bindings are set to 0 instead of being removed, which frees the devices but remembers
  // where they were. Areas of epoxy plans aren't touched.
  for (const { id: areaId } of store.iotAreas.list({ common_Type: 1, common_Id: prjInfoId }))
    for (const { id } of store.iotBindings.list({ areaId })) store.iotBindings.change(id, { status: 0 })
}

function checkName({ areaName }: { areaName?: string | null }) {
  // An undefined name passes, as an update may leave it out, but null, an empty name or one of
  // spaces is refused.
  if (areaName !== undefined && !areaName?.trim()) throw new Refusal('区域名称必填')
}

/** The project behind an area, of either kind. */
export function projectOfArea(store: Store, { common_Type, common_Id }: Owner) {
  // An epoxy area points to a plan, so its project is one step further away. The company also
  // stands in different fields: serviceId here, worksAreaId there.
  if (common_Type !== 2) {
    const { prjInfoId, prjCode, serviceId } = store.projects.get(common_Id)
    return { prjId: prjInfoId, prjCode, corpId: serviceId }
  }
  const { id, prjCode, worksAreaId } = store.epoxyProjects.get(store.epoxyPlans.get(common_Id).prjId)
  return { prjId: id, prjCode, corpId: worksAreaId }
}

/** Everybody in the team of a project may see and set its areas. */
export function checkTeam(store: Store, user: User, owner: Owner) {
  // The project is returned so that callers can go on with its corpId without another lookup.
  const project = projectOfArea(store, owner)
  checkRole(store, user, project.prjId)
  return project
}

export function areaOf(store: Store, user: User, id: string) {
  const area = store.iotAreas.get(id)
  checkTeam(store, user, area)
  return area
}
