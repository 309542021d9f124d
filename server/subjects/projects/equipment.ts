import type { ArchivedEquipment, DeviceModel, EquipmentModel } from '@/features/projects/records'
import { keepPhoto } from '../../core/files'
import { RecordTable } from '../../core/recordTable'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'

export const equipmentTables = () => ({
  equipmentModels: new RecordTable<Required<DeviceModel>, 'modelId'>('modelId', () => ({
    modelName: '',
    eqName: '',
    deviceImgUrl: '',
  })),
  /** The archive: pieces of equipment that customers have. */
  equipment: new RecordTable<Omit<Required<ArchivedEquipment>, 'modelName'>>('id', () => ({
    modelId: '',
    qlcode: '',
    owner: '',
    namePlatePath: '',
  })),
})

export const equipment: Calls = ({ on, store }) => {
  on<PageQuery>('POST PROC QelEqEquipmentParam/pageFiles', ({ body }) => {
    const found = archive(store).filter(({ modelName, qlcode, owner }) =>
      hasText([modelName, qlcode, owner], body.searchValue),
    )
    return paged(found, body)
  })

  on<PageQuery>('POST api/Equipment/GetEquipmentList', ({ body }) => {
    const found = store.equipmentModels.list(({ modelName, eqName }) =>
      hasText([modelName, eqName], body.searchValue),
    )
    return paged(found.toReversed(), body)
  })

  on<DeviceModel>('POST api/Equipment/AppEquipment', async ({ body, files }) => {
    store.equipmentModels.add(await readModel(body, files))
  })

  on<DeviceModel>('POST api/Equipment/UpdateEquipment', async ({ body, files }) => {
    const { modelId } = store.equipmentModels.get(body.modelId)
    store.equipmentModels.change(modelId, await readModel(body, files))
  })

  on<{ modelId: string }>('POST api/Equipment/DeleteDevice', ({ body }) => {
    const { modelId } = store.equipmentModels.get(body.modelId)
    if (store.equipment.find({ modelId })) throw new Refusal('设备档案中有该型号的设备，不能删除')
    store.equipmentModels.remove(modelId)
  })

  async function readModel({ modelName, eqName }: DeviceModel, [photo]: File[]) {
    if (!modelName || !eqName) throw new Refusal('请填写设备型号和设备名称')
    return { modelName, eqName, deviceImgUrl: photo && (await keepPhoto(store, photo, [])).path_T }
  }
}

const archive = (store: Store): ArchivedEquipment[] =>
  store.equipment
    .list()
    .map((entry) => ({ ...entry, modelName: store.equipmentModels.get(entry.modelId).modelName }))

/** The equipment of a project: entries of the archive, or one that is known by its name alone. */
export function equipmentOf(store: Store, ids: string[], deviceName: string): EquipmentModel[] {
  const chosen = archive(store).filter(({ id }) => ids.includes(id))
  if (chosen.length) return chosen.map(({ id, modelName }) => ({ id, modelName }))
  return deviceName ? [{ id: '', modelName: deviceName }] : []
}
