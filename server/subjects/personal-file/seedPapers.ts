/*
 * Creates the sample profiles and papers of three people, each with drawn pictures in place of
 * photos. A record is always stored first, because its photo needs the record's id as `commonId`.
 * The text on the picture is then taken from the stored record, drawn, kept as a file and entered
 * in `recordPhotos`. A profile gets two pictures, one for each side of the identity card, and any
 * other paper gets one.
 */
import type {
  Certificate,
  Insurance,
  MedicalReport,
  PersonalRecords,
  Profile,
} from '@/features/personal-file/records'
import { dateFromNow } from '../../core/dates'
import { keepDrawing } from '../../core/files'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import { drawPaper } from './paper'
import type { OwnPhoto } from './tables'

/** What the photo of a paper shows: its title and its lines. */
const texts = {
  // `||` rather than `??` makes a blank class show as a dash too. The worker's certificate for
  // work at heights, seeded without a class, is such a case.
  qel_Hr_Certificates: (record: Certificate): PaperText => [
    record.certificateName,
    [
      `证书编号：${record.certificateId}`,
      `等级：${record.certificateClass || '—'}`,
      `发证日期：${record.presentationDate}`,
      record.issuingAgency,
    ],
  ],
  qel_Hr_Insurance: (record: Insurance): PaperText => [
    record.insuranceName,
    [
      `保险单号：${record.insuranceNumber}`,
      `保险金额：${record.insuranceLimit}元`,
      `生效日期：${record.startTime}`,
      record.insuranceCompany,
    ],
  ],
  // A medical report has no name field, so its title is fixed.
  qel_Hr_MedicalReports: (record: MedicalReport): PaperText => [
    '体检报告',
    [`体检日期：${record.physicalExaminationDate}`, '内科、外科、听力、肺功能', record.examinationHospital],
  ],
}
/**
 * Without this tuple type the functions above would return a mixed array, and `title` and `lines`
 * could not be told apart by position.
 */
type PaperText = [title: string, lines: string[]]

/** What users keep photos of. The second worker has none yet. */
export function seedPapers(store: Store, { manager, constructionManager, worker }: People) {
  const addPhoto = (owner: Omit<OwnPhoto, 'id' | 'name' | 'url' | 'filePath'>, svg: string) => {
    // Numbers the photos by the size of the table, which gives distinct ids as long as nothing is
    // removed during seeding. Starting from an empty table, the three profiles take paper-1.svg to
    // paper-6.svg and the first certificate gets paper-7.svg.
    const id = `paper-${store.recordPhotos.list().length + 1}.svg`
    const path = keepDrawing(store, id, svg)
    store.recordPhotos.put({ ...owner, id, name: id, url: path, filePath: path })
  }

  // `Kind` ties `fields` to the table named by `commonBusName`, so a certificate's fields cannot
  // be passed for an insurance. Inside, the compiler can no longer follow that link, hence the two
  // casts to `never`.
  function addPaper<Kind extends keyof typeof texts>(
    commonBusName: Kind,
    { id: userId, name }: User,
    fields: Partial<PersonalRecords[Kind]>,
  ) {
    const record = store.personalRecords[commonBusName].add({ ...fields, userId } as never)
    // Reads the stored `record` instead of `fields`, so the picture shows what the table holds.
    const [title, lines] = texts[commonBusName](record as never)
    const owner = { userId, commonBusName, commonId: record.id }
    addPhoto(owner, drawPaper(title, [`姓名：${name}`, ...lines]))
  }

  function addProfile({ id: userId, name, phone }: User, fields: Partial<Profile>) {
    // `fields` comes last and may replace any default above it. The rest of the stored profile is
    // kept in `profile` for the text of the card.
    const { id: commonId, ...profile } = store.profiles.add({
      userId,
      userName: name,
      phone,
      contactNumber: phone,
      sex: 1,
      nationality: '中国',
      nation: '汉族',
      documentType: '居民身份证',
      ...fields,
    })
    const sides = {
      1: [`姓名　${name}`, `出生　${profile.dateBirth}`, `号码　${profile.idNumber}`],
      2: ['签发机关　舟山市公安局', '有效期限　2016.05.20-2036.05.20'],
    }
    // The codes are those that `profile.ts` looks up: 1 for `idFront` and 2 for `idReverseSide`.
    // With other codes `getProfile` would not find the pictures.
    for (const commonType of ['1', '2'] as const)
      addPhoto(
        { userId, commonBusName: 'qel_Hr_Profile', commonId, commonType },
        drawPaper('居民身份证（样本）', sides[commonType], { isCard: true }),
      )
  }

  // Characters 7 to 14 of `idNumber` are the date of birth, here 19810312 for 1981-03-12, so the
  // two fields must agree.
  addProfile(manager, {
    dateBirth: '1981-03-12',
    highestLevel: '本科',
    highestDegree: '学士',
    idNumber: '330902198103120018',
    personalSpecialty: '大型旋转设备检修的组织和安全管理',
    personalPreference: '钓鱼',
  })
  addProfile(constructionManager, {
    dateBirth: '1986-11-04',
    highestLevel: '本科',
    highestDegree: '学士',
    idNumber: '330902198611040037',
    personalSpecialty: '旋转设备振动诊断、现场动平衡',
    personalPreference: '长跑、摄影',
  })
  addProfile(worker, {
    dateBirth: '1990-08-25',
    highestLevel: '大专',
    highestDegree: '无',
    idNumber: '330903199008251213',
    personalSpecialty: '轴系找正、轴承刮研、螺栓液压拉伸',
    personalPreference: '羽毛球、修老式钟表',
  })

  addPaper('qel_Hr_Certificates', manager, {
    certificateType: '安全员证',
    certificateName: '专职安全生产管理人员证书',
    certificateClass: 'C类',
    certificateId: '浙建安C(2021)0904418',
    issuingAgency: '浙江省住房和城乡建设厅',
    presentationDate: '2021-06-18',
    recombinationDate: dateFromNow(176),
    efficaciousType: '固定期限',
  })
  // `certificateId` repeats the `idNumber` of this person's profile above.
  addPaper('qel_Hr_Certificates', constructionManager, {
    certificateType: '起重机械作业证',
    certificateName: '起重机指挥作业证',
    certificateClass: 'Q1',
    certificateId: '330902198611040037',
    issuingAgency: '舟山市市场监督管理局',
    presentationDate: '2019-04-02',
    recombinationDate: dateFromNow(98),
    efficaciousType: '固定期限',
  })
  // This certificate is valid without limit, as `efficaciousType` says, and therefore has no
  // `recombinationDate`.
  addPaper('qel_Hr_Certificates', worker, {
    certificateType: '钳工技能等级证',
    certificateName: '装配钳工职业技能等级证书',
    certificateClass: '高级工',
    certificateId: 'S000033090020183300417',
    issuingAgency: '舟山市职业技能鉴定中心',
    presentationDate: '2018-11-09',
    efficaciousType: '长期有效',
  })
  // The number is a T followed by the worker's `idNumber`.
  addPaper('qel_Hr_Certificates', worker, {
    certificateType: '高处作业证',
    certificateName: '高处安装、维护、拆除作业证',
    certificateId: 'T330903199008251213',
    issuingAgency: '浙江省应急管理厅',
    presentationDate: '2020-05-14',
    recombinationDate: dateFromNow(143),
    efficaciousType: '固定期限',
  })

  // Ending the policy number with `userCode` keeps the numbers of the three users apart.
  for (const user of [manager, constructionManager, worker])
    addPaper('qel_Hr_Insurance', user, {
      insuranceNumber: `PEAC2026330900${user.userCode}`,
      insuranceName: '团体人身意外伤害保险',
      insuranceScope: '工作期间的意外身故、伤残和医疗',
      insuranceCompany: '东海财产保险股份有限公司舟山中心支公司',
      insuranceLimit: 800000,
      startTime: dateFromNow(-210),
      endTime: dateFromNow(154),
      insuranceType: '意外伤害保险',
    })
  // The start date is that of the worker's second job in `seed.ts`, 2016-03-15, and the same
  // digits stand inside the policy number. There is no `endTime`.
  addPaper('qel_Hr_Insurance', worker, {
    insuranceNumber: '3309002016031500682',
    insuranceName: '职工工伤保险',
    insuranceScope: '工伤医疗、伤残补助',
    insuranceCompany: '舟山市社会保险事业管理中心',
    insuranceLimit: 500000,
    startTime: '2016-03-15',
    insuranceType: '工伤保险',
  })

  // Dated a week before that job began. The loop below adds a recent report for everybody, so the
  // worker ends up with two.
  addPaper('qel_Hr_MedicalReports', worker, {
    healthRecordType: '2',
    physicalExaminationDate: '2016-03-08',
    examinationHospital: '舟山市妇幼保健院',
    conclusion: '1',
  })
  for (const user of [manager, constructionManager, worker])
    addPaper('qel_Hr_MedicalReports', user, {
      healthRecordType: '3',
      physicalExaminationDate: dateFromNow(-95),
      examinationHospital: '舟山市第二人民医院',
      conclusion: user === worker ? '2' : '1',
    })
}
