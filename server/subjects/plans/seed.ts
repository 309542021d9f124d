/*
 * Fills the store with the company's catalogues and with a plan for each project that has a begin
 * day. seed looks the projects up by name, so they have to be in the store before it runs. For
 * each of them it takes the task list of the project's trade, adds the plans and hands each planId
 * to seedTask, which adds what that task asks for. Documents, data entry and templates come last,
 * because they build on plans and photos that must exist by then.
 */
import { dateFromNow, daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { projects, projectsOfSecondCompany } from '../projects/seed'
import type { Trade } from '../projects/seed'
import { seedDataEntry } from './dataEntry'
import { saveTemplate } from './templates'

interface SeededTask {
  planName: string
  /** The first of them is important. */
  requirements: string[]
  /**
   * Each title becomes one row of imgRequires, and the count says how many photos that row asks
   * for.
   */
  photos?: [title: string, count: number][]
  /** The name of a group and its measurements, each with what it should be. */
  measurements?: [group: string, ...parts: [name: string, reference: string][]]
  /**
   * Names of parts; each becomes a row of serviceBoms with nothing filled in about the work on it.
   */
  parts?: string[]
}

/**
 * Shared by many tasks: one photo for 施工前 and two for 施工后, so three in all.
 */
const standard: SeededTask['photos'] = [
  ['施工前', 1],
  ['施工后', 2],
]

/**
 * The place in a list decides the sort number, the end of the code and the dates, so moving an
 * entry also reschedules it. Record<Trade, …> makes a trade without a list a type error.
 */
const tasks: Record<Trade, SeededTask[]> = {
  overhaul: [
    {
      planName: '停机隔离',
      requirements: ['关闭进出口阀并上锁挂牌', '断电后验电'],
      photos: [['安全措施', 2]],
    },
    { planName: '拆卸', requirements: ['做好装配标记', '螺栓分组存放'], photos: standard },
    {
      planName: '清洗检查',
      requirements: ['清除油污和锈垢后逐件检查', '记录磨损部位'],
      photos: [['损坏部位', 3]],
      measurements: [
        '泵轴尺寸检测',
        ['轴颈直径', 'φ120 -0.022'],
        ['轴弯曲度', '≤0.05mm'],
        ['轴套径向跳动', '≤0.06mm'],
      ],
    },
    {
      planName: '叶轮修复',
      requirements: ['汽蚀部位堆焊后打磨到型线', '修复后做静平衡，残余不平衡量不大于15g'],
      photos: standard,
      measurements: ['叶轮检测', ['叶轮外径', 'φ1380 ±0.5'], ['静平衡残余量', '≤15g']],
      parts: ['叶轮', '叶轮螺母'],
    },
    {
      planName: '轴承更换',
      requirements: ['新轴承加热到100℃后热装，禁止敲击', '注满润滑脂并盘车检查', '记录轴承型号和批号'],
      photos: [
        ['损坏部位', 1],
        ['装配完成', 2],
      ],
      measurements: [
        '轴承间隙检测',
        ['推力轴承轴向间隙', '0.10至0.15mm'],
        ['导轴承径向间隙', '0.20至0.30mm'],
      ],
      parts: ['推力轴承', '上导轴承', '下导轴承', '机械密封'],
    },
    { planName: '装配', requirements: ['按标记回装', '联轴器找正偏差不大于0.05mm'], photos: standard },
    { planName: '吊装', requirements: ['吊装区域拉警戒线，专人指挥', '起吊前试吊'], photos: [['施工中', 2]] },
    {
      planName: '试运行',
      requirements: ['连续运行4小时并每半小时记录温度和振动'],
      photos: [['设备铭牌', 1]],
    },
  ],
  coating: [
    { planName: '搭设脚手架', requirements: ['验收合格后挂牌使用'], photos: [['安全措施', 1]] },
    { planName: '喷砂除锈', requirements: ['达到Sa2.5级', '当班喷砂面当班涂底漆'], photos: standard },
    { planName: '底漆施工', requirements: ['焊缝和边角预涂', '干膜厚度80μm'], photos: standard },
    { planName: '中间漆施工', requirements: ['干膜厚度150μm'], photos: standard },
    { planName: '面漆施工', requirements: ['颜色与样板一致，无流挂'], photos: standard },
    {
      planName: '漆膜检测',
      requirements: ['每10平方米测5点'],
      photos: [['施工后全貌', 2]],
      measurements: ['漆膜厚度检测', ['水线以下干膜厚度', '≥320μm'], ['水线以上干膜厚度', '≥280μm']],
    },
  ],
  replacement: [
    { planName: '停机隔离', requirements: ['加装盲板并登记'], photos: [['安全措施', 1]] },
    { planName: '拆除旧件', requirements: ['动火点10米内清除可燃物'], photos: standard },
    {
      planName: '现场测量',
      requirements: ['两人复核尺寸'],
      measurements: ['安装尺寸检测', ['法兰间距', '按图纸 ±2mm'], ['法兰平行度', '≤1mm']],
    },
    {
      planName: '预制加工',
      requirements: ['坡口角度60°，焊口做标识'],
      photos: standard,
      parts: ['弯头', '法兰短管'],
    },
    { planName: '安装', requirements: ['螺栓对角分次拧紧', '支架不得强力对口'], photos: standard },
    { planName: '压力试验', requirements: ['升到试验压力后稳压30分钟'], photos: [['施工后', 1]] },
  ],
  repair: [
    { planName: '停机隔离', requirements: ['办理工作票'], photos: [['安全措施', 1]] },
    { planName: '缺陷检查', requirements: ['标出缺陷边界并编号', '渗透探伤复查'], photos: [['损坏部位', 3]] },
    { planName: '打磨补焊', requirements: ['层间温度不超过150℃', '焊后打磨平整'], photos: standard },
    {
      planName: '复测',
      requirements: ['出具复测记录'],
      measurements: ['复测记录', ['振动速度', '≤4.5mm/s'], ['表面粗糙度', 'Ra≤6.3μm']],
    },
  ],
}

/**
 * The key is a template name, which seedCatalogues repeats on the row of each item below it.
 */
const companyTemplates: Record<string, [name: string, referenceData: string, remark?: string][]> = {
  离心泵检测: [
    ['叶轮口环间隙', '0.30至0.50mm', '沿圆周测四点，取最大值。'],
    ['轴弯曲度', '≤0.05mm'],
    ['轴套径向跳动', '≤0.06mm'],
    ['联轴器同心度', '≤0.05mm', '冷态找正，热态复核。'],
    ['机械密封压缩量', '按图纸 ±0.5mm'],
  ],
  电机检测: [
    ['绝缘电阻', '≥1MΩ', '用500V兆欧表测量。'],
    ['直流电阻不平衡度', '≤2%'],
    ['空载电流', '≤额定电流的35%'],
  ],
  涂层检测: [
    ['表面粗糙度', '40至75μm'],
    ['干膜厚度', '≥250μm', '每10平方米测5点。'],
  ],
}

/**
 * Split at spaces, so a name must not contain one.
 */
const modelBoms =
  '叶轮 叶轮螺母 泵轴 轴套 推力轴承 导轴承 机械密封 密封环 联轴器弹性块 泵盖垫片 止回阀 润滑油杯'.split(' ')

function seedCatalogues(store: Store) {
  // The nesting is flattened: 离心泵检测 gives five rows that are held together only by their
  // templateName.
  for (const [templateName, items] of Object.entries(companyTemplates))
    for (const [name, referenceData, remark] of items)
      store.detectionItems.add({ templateName, name, referenceData, remark })
  for (const pieceName of modelBoms) store.modelBoms.add({ pieceName })
}

/** Projects that have begun have a plan. */
export function seed(store: Store, { manager }: People) {
  seedCatalogues(store)
  for (const { prjName, trade, days } of [...projects, ...projectsOfSecondCompany]) {
    const [, begin] = days
    // Compared with undefined rather than tested for truth, since a begin of 0 is a day too and
    // gets a plan.
    if (begin === undefined) continue
    const { prjInfoId } = store.projects.find({ prjName })!
    // All tasks of a project share this beginning of the code, and index + 1 in two digits tells
    // them apart: 01 to 08 for the eight tasks of an overhaul.
    const code = `P${dateFromNow(begin).replaceAll('-', '')}`
    for (const [index, task] of tasks[trade].entries()) {
      // Tasks follow each other in steps of four days. The third, with index 2, runs from begin +
      // 8 to begin + 11 and the next starts at begin + 12, so no two of a project overlap.
      const { planId } = store.plans.add({
        prjInfoId,
        planName: task.planName,
        planCode: `${code}${String(index + 1).padStart(2, '0')}`,
        planStartTime: daysFromNow(begin + 4 * index, '00:00:00'),
        planEndTime: daysFromNow(begin + 4 * index + 3, '00:00:00'),
        sort: index,
      })
      seedTask(store, planId, task, { createBy: manager.id, createTime: daysFromNow(begin) })
    }
  }
  // This project has to be an overhaul that has begun; otherwise no task 轴承更换 is found below and
  // reading its planId throws.
  const { prjInfoId } = store.projects.find({ prjName: '普陀东礁船厂3号坞排水泵大修' })!
  seedDocuments(store, prjInfoId)
  seedDataEntry(store, store.plans.find({ prjInfoId, planName: '轴承更换' })!.planId)
  // saveTemplate copies the plan as it stands in the store, so this has to come after the loop
  // that adds the plans.
  const template = (templateName: string, prjName: string, fields = {}) =>
    saveTemplate(store, { templateName, ...fields }, store.projects.find({ prjName })!.prjInfoId)
  template('水泵大修标准工序', '普陀东礁船厂3号坞排水泵大修', { templateType: 1 })
  template('防腐涂装标准工序', '青澜湾2号舾装码头钢桩防腐', { templateType: 1 })
  // Without a templateType this one keeps the table's 0 and is the manager's own, while the two
  // above are the company's.
  template('排水泵大修', '普陀东礁船厂3号坞排水泵大修', { createBy: manager.id })
}

function seedTask(
  store: Store,
  planId: string,
  { requirements, photos = [], measurements, parts = [] }: SeededTask,
  created: { createBy: string; createTime: string },
) {
  // 0 marks the important requirement, so three of them get 0, 1 and 1.
  for (const [index, requireContent] of requirements.entries())
    store.planRequires.add({ ...created, planId, requireContent, isEmphasis: index ? 1 : 0 })
  for (const [imgRequireTitle, requireCount] of photos)
    store.imgRequires.add({ planId, imgRequireTitle, requireCount })
  for (const pieceName of parts) store.serviceBoms.add({ planId, pieceName })
  // A task without measurements gets no group at all. Whatever has to run for every task belongs
  // above this line.
  if (!measurements) return
  const [gathereName, ...items] = measurements
  // The group is added before its parts because each of them carries its gathereId.
  const { gathereId } = store.gatherGroups.add({ planId, gathereName })
  for (const [partName, consultContent] of items)
    store.gatherParts.add({ planId, gathereId, partName, consultContent })
}

function seedDocuments(store: Store, prjInfoId: string) {
  // Takes the first three photos in the order of the list; with fewer, the later names stay
  // undefined.
  const [before, after, part] = store.photos.list({ prjInfoId }).map(({ imgId }) => imgId)
  store.schemes.add({
    prjInfoId,
    schemeName: '叶轮修复',
    schemeContent: '清除汽蚀部位后堆焊，按型线打磨，修复后做静平衡试验。',
    schemeImgId: part,
  })
  store.schemes.add({
    prjInfoId,
    schemeName: '轴承更换',
    schemeContent: '更换推力轴承和上下导轴承，装配间隙按图纸控制，盘车灵活无卡滞。',
    schemeImgId: before,
  })
  store.repairReports.add({
    prjInfoId,
    schemeName: '泵体清洗防腐',
    beforeRepair: before,
    afterRepair: after,
  })
}
