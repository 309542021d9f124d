/*
 * Fills the store with sample personal files for the people it is given. Most records are literals
 * that `add` writes under the user's id, while finished projects are derived from `store.projects`
 * and `store.teamMembers`, so these must be filled before `seed` runs. Labour contracts also write
 * a document for their image to point to. Profiles, papers and their photos come last, from
 * `seedPapers`.
 */
import type { PersonalRecords, RecordEntity } from '@/features/personal-file/records'
import { dateFromNow } from '../../core/dates'
import { keepDocument } from '../../core/files'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import { seedPapers } from './seedPapers'

type Fields<Entity extends RecordEntity> = Partial<PersonalRecords[Entity]>[]

export function seed(store: Store, people: People) {
  const { manager, constructionManager, worker, secondWorker } = people
  // Writes `userId` after the record's own fields, so each record belongs to the user passed in.
  // The cast to `never` is needed because the compiler cannot match a generic `entity` with the
  // record type of its table.
  const add = <Entity extends RecordEntity>(
    entity: Entity,
    { id: userId }: User,
    records: Fields<Entity>,
  ) => {
    for (const record of records) store.personalRecords[entity].add({ ...record, userId } as never)
  }

  // A user with no finished project gets an empty list, for which `add` writes nothing.
  for (const user of [manager, constructionManager, worker, secondWorker])
    add('qel_Hr_Projects', user, finishedProjects(store, user))

  add('qel_Hr_Education', worker, [
    {
      school: '舟山技师学院',
      profession: '船舶机械维修',
      education: '中专',
      degrees: '无',
      startTime: '2006-09-01',
      endTime: '2009-06-30',
      describe: '校级技能竞赛二等奖',
    },
    {
      school: '浙江海洋大学',
      profession: '轮机工程（成人教育）',
      education: '大专',
      degrees: '无',
      startTime: '2014-03-01',
      endTime: '2017-01-15',
    },
  ])
  add('qel_Hr_Education', manager, [
    {
      school: '上海海事大学',
      profession: '轮机工程',
      education: '本科',
      degrees: '学士',
      startTime: '1999-09-01',
      endTime: '2003-06-30',
    },
  ])
  // The second job leaves out `endTime`, while the first one ends about a week before the second
  // starts. Keep such dates in line when changing them.
  add('qel_Hr_Works', manager, [
    {
      companyName: '东港船舶工程有限公司',
      position: '轮机工程师',
      industry: '船舶修造',
      location: '浙江舟山',
      startTime: '2003-07-14',
      endTime: '2012-03-31',
    },
    {
      companyName: '蓝海工业服务有限公司',
      position: '项目经理',
      industry: '机械制造',
      location: '浙江舟山',
      startTime: '2012-04-09',
      describe: '大修项目的报价、计划和交付',
    },
  ])
  add('qel_Hr_Education', constructionManager, [
    {
      school: '浙江海洋大学',
      profession: '机械设计制造及其自动化',
      education: '本科',
      degrees: '学士',
      startTime: '2005-09-01',
      endTime: '2009-06-30',
    },
  ])
  add('qel_Hr_Works', constructionManager, [
    {
      companyName: '海岳重工船坞有限公司',
      position: '机装工程师',
      industry: '船舶修造',
      location: '上海',
      startTime: '2009-07-13',
      endTime: '2015-04-30',
      describe: '主机、轴系的安装和找正',
    },
    {
      companyName: '蓝海工业服务有限公司',
      position: '施工经理',
      industry: '机械制造',
      location: '浙江舟山',
      startTime: '2015-05-11',
      describe: '电厂和船厂设备检修的现场组织',
    },
  ])
  add('qel_Hr_Works', worker, [
    {
      companyName: '东礁船厂有限公司',
      position: '钳工',
      industry: '船舶修造',
      location: '浙江舟山',
      startTime: '2009-07-06',
      endTime: '2016-02-29',
      describe: '轴系、舵系和甲板机械的拆装',
    },
    {
      companyName: '蓝海工业服务有限公司',
      position: '机械维修技师',
      industry: '机械制造',
      location: '浙江舟山',
      startTime: '2016-03-15',
      describe: '泵、风机和齿轮箱大修',
    },
  ])
  for (const user of [manager, constructionManager])
    add('qel_Hr_Addresses', user, [
      {
        siteType: '公司',
        recipients: user.name,
        phone: user.phone,
        region: '330000;330900;330903',
        addressDetails: '海港路66号',
        isDefault: 1,
      },
    ])
  add('qel_Hr_MergencyContacts', manager, [
    { contactsName: '陈思远', contactsPhone: '13705806642', contactsRelation: '弟弟', isDefault: 1 },
  ])
  add('qel_Hr_MergencyContacts', constructionManager, [
    { contactsName: '周婷', contactsPhone: '13957203318', contactsRelation: '妻子', isDefault: 1 },
  ])
  // Of the worker's two addresses one has `isDefault` 1 and the other 2, which is also the value
  // in the blank record. The emergency contacts below follow the same pattern.
  add('qel_Hr_Addresses', worker, [
    {
      siteType: '公司',
      recipients: worker.name,
      phone: worker.phone,
      region: '330000;330900;330903',
      addressDetails: '海港路66号',
      isDefault: 2,
    },
    {
      siteType: '家',
      recipients: worker.name,
      phone: worker.phone,
      region: '330000;330900;330921',
      addressDetails: '长河路12号3幢201室',
      isDefault: 1,
    },
  ])
  add('qel_Hr_MergencyContacts', worker, [
    { contactsName: '王大海', contactsPhone: '0580-4471208', contactsRelation: '父亲', isDefault: 2 },
    { contactsName: '李秀兰', contactsPhone: '13905801127', contactsRelation: '妻子', isDefault: 1 },
  ])
  // `as const` keeps each row a tuple, so `user` stays a user and `defaultBank` stays 1 or 2; a
  // plain array would mix the types of all its elements. The worker stands in two rows and so gets
  // two accounts, one with `defaultBank` 1 and one with 2.
  for (const [user, defaultBank, bankName, openingBank, creditCardNumbers] of [
    [manager, 1, '中国建设银行', '舟山定海支行', '6217001480012345678'],
    [constructionManager, 1, '招商银行', '舟山分行', '6214830580126630'],
    [worker, 1, '中国工商银行', '舟山普陀支行', '6222021206001234'],
    [worker, 2, '中国农业银行', '舟山沈家门支行', '6228480388019925571'],
    [secondWorker, 1, '中国邮政储蓄银行', '舟山岱山支行', '6217993300011427'],
  ] as const)
    add('qel_Hr_PaymentAccounts', user, [
      { defaultBank, bankName, openingBank, userName: user.name, creditCardNumbers },
    ])
  // These are the identity numbers with the middle masked: the first four and last four characters
  // match the `idNumber` that `seedPapers` gives the same person, as in 3309 and 0018 for the
  // manager. Change both places together. The second worker has a number only here.
  for (const [user, idNumber] of [
    [manager, '3309**********0018'],
    [constructionManager, '3309**********0037'],
    [worker, '3309**********1213'],
    [secondWorker, '3309**********0615'],
  ] as const)
    add('qel_Hr_SignRecords', user, [labourContract(store, user, idNumber)])
  seedPapers(store, people)
}

/** The platform writes the projects that a user took part in into the personal file. */
function finishedProjects(store: Store, { id: userId }: User): Fields<'qel_Hr_Projects'> {
  // Only projects with an `actFinishTime` count. `flatMap` lets one step both filter and convert:
  // `[]` drops a project and an object adds one.
  return store.projects
    .list(({ actFinishTime }) => !!actFinishTime)
    .flatMap((project) => {
      // All members are needed, not just the user's own row, because `participants` counts them.
      // The set counts a person once: rows for users a, a and b give 2.
      const members = store.teamMembers.list({ prjInfoId: project.prjInfoId })
      // If a user has several rows in one project, the first one found decides the role.
      const own = members.find((member) => member.userId === userId)
      if (!own) return []
      return {
        projectName: project.prjName,
        projectNumber: project.prjCode,
        serviceBureau: project.service,
        proprietor: project.serviceOwner,
        startWorkDate: project.actBeginTime,
        completeDate: project.actFinishTime,
        deliveryDate: project.actDeliverTime,
        role: roles[own.identity],
        participants: new Set(members.map((member) => member.userId)).size,
      }
    })
}

/**
 * Keyed by the `identity` of a team member; another value gives no role. The constant may stand
 * below its use because `finishedProjects` reads it only when `seed` is called, after the module
 * has loaded.
 */
const roles: Record<string, string> = { 1: '项目管理', 2: '施工管理', 3: '施工人员', 4: '项目监理' }

/**
 * Writes the contract as a document and gives the record that shows it. Both keys derive from the
 * user, so they differ between users: a `userCode` of 0012 would give the number LD0012.
 */
function labourContract(store: Store, { id, name, phone, userCode }: User, idNumber: string) {
  const contractNumber = `LD${userCode}`
  const fileId = `contract-${id}.pdf`
  const lines = [`编号：${contractNumber}`, '甲方：蓝海工业服务有限公司', `乙方：${name}`, '期限：三年']
  const path = keepDocument(store, fileId, '劳动合同', lines)
  // `periodValidity` repeats the three years printed in `lines`, and `contractNumber` is the
  // printed one, so record and document must change together. The image takes the document's
  // `fileId` as its id and uses `path` for both addresses.
  return {
    labourType: '劳动合同',
    contractNumber,
    idNumber,
    phone,
    signingDate: dateFromNow(-420),
    periodValidity: 3,
    images: [{ id: fileId, name: '劳动合同.pdf', url: path, filePath: path }],
  }
}
