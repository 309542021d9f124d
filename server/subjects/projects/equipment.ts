/*
 * Keeps device models and the archive of equipment, whose entries point to a model by modelId. The
 * model's name is not stored in an entry but joined on at each reading, so a renamed model shows
 * at once in the archive and in what equipmentOf finds for a project. Models are changed or
 * deleted by the user who added them, and stay as long as an archive entry uses them.
 */
import type { ArchivedEquipment, DeviceModel, EquipmentModel } from '@/features/projects/records'
import { keepPhoto } from '../../core/files'
import { RecordTable } from '../../core/recordTable'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'

export const equipmentTables = () => ({
  equipmentModels: new RecordTable<StoredModel, 'modelId'>('modelId', () => ({
    modelName: '',
    eqName: '',
    deviceImgUrl: '',
    createBy: '',
  })),
  /** The archive: pieces of equipment that customers have. */
  equipment: new RecordTable<Omit<Required<ArchivedEquipment>, 'modelName'>>('id', () => ({
    modelId: '',
    qlcode: '',
    owner: '',
    namePlatePath: '',
  })),
})

interface StoredModel extends Required<DeviceModel> {
  createBy: string
}

export const equipment: Calls = ({ on, store }) => {
  // The search covers the joined model name too, so the whole archive is put together before it is
  // filtered.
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

  on<DeviceModel>('POST api/Equipment/AppEquipment', async ({ body, files, user }) => {
    // createBy stands after the spread and comes from the calling user, as ownModel later compares
    // it with whoever wants to change the model.
    store.equipmentModels.add({ ...(await readModel(body, files)), createBy: user.id })
  })

  on<DeviceModel>('POST api/Equipment/UpdateEquipment', async ({ body, files, user }) => {
    // Ownership is checked before readModel runs, so a refused change keeps no photo.
    const { modelId } = ownModel(user, body.modelId)
    store.equipmentModels.change(modelId, await readModel(body, files))
  })

  on<{ modelId: string }>('POST api/Equipment/DeleteDevice', ({ body, user }) => {
    const { modelId } = ownModel(user, body.modelId)
    // Every reading of the archive looks up the model of each entry, so an entry must not lose its
    // model.
    if (store.equipment.find({ modelId })) throw new Refusal('设备档案中有该型号的设备，不能删除')
    store.equipmentModels.remove(modelId)
  })

  function ownModel(user: User, id: string) {
    const model = store.equipmentModels.get(id)
    if (model.createBy !== user.id) throw new Refusal('只能修改或删除自己添加的设备型号')
    return model
  }

  async function readModel({ modelName, eqName }: DeviceModel, [photo]: File[]) {
    // Both names are checked before the photo is kept. Of the files sent, the first one counts;
    // without any, deviceImgUrl is undefined.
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
  // Ids that are not in the archive drop out. If one at least is found, deviceName is ignored; if
  // none is, the name makes a single entry with an empty id, and an empty name gives an empty
  // list.
  const chosen = archive(store).filter(({ id }) => ids.includes(id))
  if (chosen.length) return chosen.map(({ id, modelName }) => ({ id, modelName }))
  return deviceName ? [{ id: '', modelName: deviceName }] : []
}
