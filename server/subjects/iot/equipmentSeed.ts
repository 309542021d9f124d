/*
 * Fills the store with sample equipment and its rental history. A text table is parsed into
 * equipment rows, each with generated papers and picture addresses, and then a list of uses is
 * turned into rentals. The second step finds equipment by its code and projects by name, so the
 * equipment rows, the projects and the people must exist before it runs. An open rental also
 * changes the state of the equipment it belongs to.
 */
import { daysFromNow } from '../../core/dates'
import { keepDocument } from '../../core/files'
import { photoAddresses } from '../../core/photos'
import type { Store } from '../../core/store'
import type { People } from '../account/people'

/** Name, number, model, kind, factory, place in it, who may use it, picture and state. */
const table = `
螺杆空压机 | KYJ-0301 | GA75-8.5 | 1 | 1 | A区装配工位 | 空压机操作培训合格 | motor | 1
自动喷砂机 | PSJ-0107 | PS-900 | 2 | 1 | C区喷砂间 | 喷砂作业证 | weld | 1
逆变焊机 | HJ-0219 | ZX7-500 | 3 | 1 | A区装配工位 | 焊接与热切割作业证 | weld | 1
液压扳手 | YB-0045 | MXTA-8 | 4 | 1 | B区大件解体区 | 无 | gauge | 3
剪叉式升降平台 | SJ-0012 | GTJZ-12 | 5 | 2 | 1号泵阀检修区 | 高处作业证 | hull | 1
柴油发电机 | FDJ-0008 | 200GF | 6 | 2 | 2号电机检修区 | 低压电工作业证 | motor | 4
现场动平衡仪 | JC-0033 | VT-700 | 7 | 2 | 动平衡试验台 | 振动分析师二级 | bearing | 1
超声波探伤仪 | JC-0041 | HS-620 | 7 | 1 | 精密检测室 | 无损检测二级 | gauge | 1`

/** Who used it when, for which project: the days are seen from today; who still uses it has no last one. */
const uses = [
  ['worker', 'KYJ-0301', '崇明船坞1号坞门防锈涂装', -41, -36],
  ['constructionManager', 'JC-0033', '普陀东礁船厂3号坞排水泵大修', -19, -19],
  ['manager', 'KYJ-0301', '普陀东礁船厂3号坞排水泵大修', -17, -12],
  ['manager', 'JC-0041', '普陀东礁船厂3号坞排水泵大修', -9, -8],
  ['worker', 'SJ-0012', '普陀东礁船厂3号坞排水泵大修', -6, -5],
  ['manager', 'HJ-0219', '普陀东礁船厂3号坞排水泵大修', -2],
  ['worker', 'JC-0033', '普陀东礁船厂3号坞排水泵大修', -1],
] as const

export function seedEquipment(store: Store, people: People) {
  // The text begins with a line break. Without the trim its first line would be empty and would
  // become a nameless row.
  for (const line of table.trim().split('\n')) {
    const [equipmentName = '', equipmentCode = '', model, equipmentType, factoryId, areaName, ...rest] =
      line.split(' | ')
    // Columns are read by position, so a new one must go in at the same place here and in each
    // line of the table.
    const [qualification, picture, equipmentStatus] = rest
    const paper = (title: string, lines: string[]) =>
      keepDocument(store, `${equipmentCode}-${title}.pdf`, equipmentName + title, [
        `设备编号：${equipmentCode}`,
        `型号：${model}`,
        '',
        ...lines,
      ])
    store.rentableEquipment.add({
      equipmentName,
      equipmentCode,
      model,
      equipmentType,
      factoryId,
      areaName,
      qualification,
      equipmentStatus: Number(equipmentStatus),
      equipmentImgs: photoAddresses(store.files.get(`equipment-${picture}.jpg`)).path_T,
      safetyInstructions: paper('安全须知', [
        '一、使用前检查接地和急停。',
        '二、作业时穿戴防护用品。',
        '三、异常时立即停机并报修。',
      ]),
      requirements: paper('使用要求', ['一、持证人员方可操作。', '二、使用后清洁并归位。']),
      // Measuring instruments have a paper of their own.
      eqDetails: equipmentType === '7' ? paper('设备详情', ['校准有效期：一年', '精度等级：0.5级']) : '',
    })
  }

  for (const [person, equipmentCode, prjName, first, last] of uses) {
    // The assertion holds as long as each code in the uses also stands in the table above.
    const { id: equipmentId } = store.rentableEquipment.find({ equipmentCode })!
    store.equipmentRents.add({
      equipmentId,
      userId: people[person].id,
      prjId: store.projects.find({ prjName })!.prjInfoId,
      startTime: daysFromNow(first, '08:10'),
      endTime: last === undefined ? '' : daysFromNow(last, '17:05'),
    })
    // For example, HJ-0219 is added with state 1, and its rental without a last day turns that
    // into 2.
    if (last === undefined) store.rentableEquipment.change(equipmentId, { equipmentStatus: 2 })
  }
}
