/*
 * Fills the store with sample device models and with the pieces that customers have of them, and
 * finds the pieces of one owner again. Each row of the table becomes one model, followed by one
 * archive entry for each owner, as an entry needs the modelId. The pictures are read from the
 * samples folder beside this module, so a missing one makes the seeding throw.
 */
import { readFileSync } from 'node:fs'
import { photoAddresses } from '../../core/photos'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'

/**
 * All that follows the picture is an owner, and one named twice has two pieces, as with the row
 * for 凝结水泵.
 */
type Model = [eqName: string, modelName: string, picture: string, ...owners: string[]]

const models: Model[] = [
  ['坞门', '浮箱式坞门', 'hull', '海岳重工船坞有限公司'],
  ['空压机', '螺杆空压机 GA160', 'motor', '锐驰机械制造有限公司', '金曜钢铁有限公司'],
  ['除尘风机', '离心风机 Y9-38-16D', 'impeller', '金曜钢铁有限公司', '磐石水泥有限公司'],
  ['输送风机', '离心风机 4-72-12C', 'impeller', '丰穗粮油食品有限公司'],
  ['空冷风机', '空冷风机 φ9144', 'impeller', '临港燃机发电有限公司'],
  ['鼓风机', '罗茨鼓风机 RRF-250', 'motor', '北塘污水处理有限公司'],
  ['反应釜', '反应釜 R-102', 'weld', '恒炼石化有限公司'],
  ['装卸臂', '装卸臂液压站', 'gauge', '恒炼石化有限公司'],
  ['水泵水轮机', '活动导叶', 'bearing', '云岭抽水蓄能电站'],
  ['电泳线', '电泳主槽', 'pipes', '锐驰机械制造有限公司'],
  ['冷却水管道', '冷却水母管 DN800', 'pipes', '临港燃机发电有限公司'],
  ['码头钢桩', '钢管桩 φ800', 'weld', '青澜湾船舶修造有限公司'],
  ['压载泵', '压载泵 CLV350-460', 'pump', '海岳重工船坞有限公司', '青澜湾船舶修造有限公司'],
  ['艉轴密封', '艉轴密封装置', 'bearing', '东礁船厂有限公司'],
  ['凝结水泵', '凝结水泵 9LDTN-5', 'pump', '江岸热电有限公司', '江岸热电有限公司'],
  ['取水泵电机', '立式同步电机 TL1600-40', 'motor', '清源取水泵站', '清源取水泵站', '鹭洲排涝泵站管理所'],
  ['排水泵', '立式轴流泵 1400ZLB-70', 'pump', '东礁船厂有限公司', '东礁船厂有限公司', '鹭洲排涝泵站管理所'],
]

export function seedEquipment(store: Store, { id: createBy }: User) {
  for (const [eqName, modelName, picture, ...owners] of models) {
    const photo = photographOf(store, picture)
    const { modelId } = store.equipmentModels.add({ modelName, eqName, deviceImgUrl: photo, createBy })
    for (const owner of owners) {
      const { id } = store.equipment.add({ modelId, owner, namePlatePath: photo })
      // The code contains the entry's own id, which is known only after adding: model 3 and entry
      // 12 give QL-003-0012.
      store.equipment.change(id, { qlcode: `QL-${modelId.padStart(3, '0')}-${id.padStart(4, '0')}` })
    }
  }
}

function photographOf(store: Store, picture: string) {
  // Models that share a picture share this id as well, such as the three with 'impeller'.
  const id = `equipment-${picture}.jpg`
  // A Buffer may be a view into a larger block of memory; copying it into a new Uint8Array gives a
  // buffer with just the bytes of the file.
  const content = new Uint8Array(readFileSync(new URL(`samples/${picture}.jpg`, import.meta.url))).buffer
  return photoAddresses(store.files.put({ id, type: 'image/jpeg', content })).path_T
}

/** What a company has of a model. */
export function equipmentOfOwner(store: Store, owner: string, modelName = '') {
  const modelId = store.equipmentModels.find({ modelName })?.modelId
  return store.equipment.list({ modelId, owner }).map(({ id }) => ({ id, modelName }))
}
