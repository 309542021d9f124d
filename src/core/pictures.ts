/** Keys of the pictures whose file is the key followed by ".svg". */
const svg = [
  'bannerOne bannerTwo bannerThree applyNodata pictureNodata planImg',
  'maintenance epoxyproject statistics taskKanban epoxyfraction recruitment materialstrial examineApprove',
  'reporting onlineexam bookingservice epoxywork dispatchplan truction repairorder aftersales more',
  'addFriends myGroup myClient shield abutment',
  'pumpRepair fanRepair pipelineRepair antiCorrosion anticorRosive environMent defectionRepair protection',
  'otherRepair shipEpoxy eCoating motorRepair',
  'truckSvg scanSvg share LogsImg teamSvg camera inviteSvg Clock equipment disposition editImg syop pause complete delivery',
  'abort attachmentsSvg transfer againImg colseSvg signFor report',
  'gongdan workMoney processed measurement tittle photo taskName executive photography scheduled template',
  'prjTitle leadInto addPng leadTemplate planEdit planInfo detailDeam workPhoto imgRecords ingredients',
  'workfiles deleteColor checkout checkoutColor xuyao xuyaoGary salary salaryColor workScreen workScreenColor',
  'agreeLog agreeSalary departure workData smart epoxyReport epoxyAnnex tabsflow approveflow',
  'applyFor applyForDot careful carefulDot submitTo submitToDot',
  'examTime signWork signTime prossGreen proessGrey detectionIconRight mdPlaylistAdd mdAddCircle',
  'stLineThumbsUpL antFillLike stLineTimeL selfBbuiltAasks sendRead sendUnread receivedRead receiveUnread',
  'taskTypeImg taskContent taskDelete taskTime taskProject taskExecutor',
] as const

/** Keys of the pictures whose file is the key followed by ".png". */
const png = [
  'newLog loadingGif registerPhone bindiOS userhead weixintip straight reverseside',
  'urnotent urnopjt urnotwork kong detectionNone haveReport noReport twoRegistration luqu',
  'xlsPng zipPng qitaPng pdfPng pptPng txtPng wordPng fujian',
  'establish task plusSign clock xiangmu shigong shouhou cailiao shuju renli xiaoxi food copyList',
  'construction addImage hisClock clockTwo backTop news notification notice unReadImage newFacility',
  'company userPhoto basic account flow contact common resume jobresume jobresumeImg skills relations relation',
  'insurance insure medical examination versionImg bindwechat changeword aboutus privacy clearcache addressbook',
  'money stripe bank pushCrop pushDownload pushqrCode shareImg shareColor shareCode shareCopy shareLoad',
  'recruit search newImg postpone commission workReport system examine workNews personaDetails newPjt',
  'thermometer1 thermometer2 switch1 switch2 camera1 camera2 radius caremGray moreGrey append gradeImg',
  'detectionIconExp detectionIconAdd detectionItemAdd detectionItemExp detectionItemTemplateName',
  'workImportCheck workImportCheckUn selectDisabled workSeach myGroupRemove groupingIcon groupingColleague',
  'genderMan genderGirl zinnetLogo zinnetLogoDis corvelLogo corvelLogoDis colse',
  'addressBookName addressBookGender addressBookMobile addressBookPhone addressBookUNnit addressBookType',
  'addressBookSection addressBookReg addressBookPosition addressBookEmail addressBookGroup addressBookClient',
  'addressBookEdit addressBookProject addressBookRemove addressBookShare',
] as const

/** Pictures whose file has a name of its own. */
const named = {
  banner: 'banner.jpg',
  systemLogoImg: 'vandrelLogo.png',
  systemLogin: 'codelogin.png',
  corvelLogin: 'corvellogin.png',
  wechatpoint: 'wxLogin.png',
  iosLoginpoint: 'losLogin.png',
  bingWechat: 'badng.png',
  deletes: 'delete.png',
  workImg: 'work.png',
  prjImg: 'imagedefault.svg',
  materiaImg: 'material.png',
  seachImg: 'seach.png',
  demandJiaImg: 'jia.png',
  demandJianImg: 'jian.png',
  calendarImage: 'calendar.png',
  examBookImg: 'examBook.png',
  auditImg: 'audit.svg',
  kpImg: 'kp.svg',
  timeImg: 'time.svg',
  examImg: 'exam.svg',
  correctImg: 'correct.svg',
  wrongImg: 'wrong.svg',
  countdownImg: 'countdown.svg',
  scoreImg: 'score.svg',
  answerWrongImg: 'answerWrong.svg',
  rightImg: 'right.svg',
  passImg: 'pass.svg',
  rankingLImg: 'ranking-l.svg',
  rankingRImg: 'ranking-r.svg',
  rankingBImg: 'ranking-b.svg',
  rankingImg: 'ranking.svg',
  pullDownImg: 'pullDown.svg',
  bookImg: 'book.svg',
  learningImg: 'learning.svg',
  saveImg: 'save.svg',
  editingImg: 'editing.svg',
  reviewImg: 'review.svg',
  attachmentsImg: 'attachments.svg',
  deleteImg: 'delete.svg',
  dateImg: 'date.svg',
  projectsImg: 'projects.svg',
  personnelImg: 'personnel.svg',
  wayImg: 'way.svg',
  writeReportImg: 'writeReport.svg',
  lookReportImg: 'lookReport.svg',
  reportingStatisticsImg: 'reportingStatistics.svg',
  sortImg: 'sort.svg',
  starImg: 'star.svg',
  star1Img: 'star1.svg',
  reportImg: 'report.svg',
  ccsImg: 'ccs.svg',
  addImg: 'add.svg',
  projectBImg: 'project-b.svg',
  projectB2Img: 'project-b2.svg',
  photoImage: 'photo.png',
  rijiImage: 'riji.png',
  biezhenImage: 'biezhen.png',
  shangchuanPng: 'shangchuan.png',
  continues: 'continue.svg',
  continuesColor: 'continueColor.svg',
  zhaoRen: 'zhaoren.png',
  baoMing: 'baoming.png',
  regPng: 'reg1.png',
  family: 'u1978.png',
  companyImg: 'u2005.png',
  otherImg: 'u2034.png',
  phoneImg: 'iphone.png',
  moreImg: 'more.png',
  positionImg: 'position.png',
  screenImg: 'screen1.png',
  historyImg: 'lishi.png',
  xmLogoImg: 'xmLogo.png',
  cameraGreen: 'carem.png',
  onLines: 'onLine.png',
  NoLines: 'noLine.png',
  hotImg: 'hot.png',
  moreSvg: 'moreImg.svg',
  planLogs: 'logs.svg',
  overhaulRemark: 'overhaul-remark.png',
  overhaulUpload: 'overhaul-upload.png',
  overhaulStandard: 'overhaul-standard.png',
  overhaulReset: 'overhaul-reset.png',
  overhaulDetection: 'overhaul-detection.png',
}

/**
 * Splits a literal at its first blank and recurses on the rest: 'a b c' becomes 'a' | 'b' | 'c'. A
 * union is taken member by member, so the recursion is only as deep as one line has words. It
 * needs the `as const` of the lists; with plain strings the result would be `string`, and a
 * misspelt key would compile.
 */
type Words<Text extends string> = Text extends `${infer Word} ${infer Rest}` ? Word | Words<Rest> : Text

/**
 * A word added to `svg` or `png`, or an entry added to `named`, becomes a valid key without a
 * change here. The last two keys are spelled out because they stand in none of the three;
 * `imageTable` sets them itself.
 */
export type PictureKey =
  Words<(typeof svg | typeof png)[number]> | keyof typeof named | 'loadFail' | 'loading'

/**
 * `online('share.svg')` gives '/static/online/share.svg?time='. The file name goes in unescaped,
 * so it must be fit for an address as it stands. The test of the table strips this exact ending
 * before it looks for the file, so the two have to change together.
 */
const online = (file: string) => `/static/online/${file}?time=`
/**
 * Makes the pairs that `Object.fromEntries` takes: 'share camera' with '.svg' yields ['share',
 * '/static/online/share.svg?time='] and the same for camera. The words must be parted by one
 * blank, as in `Words`: a second blank would add an empty key. Case counts, since 'Clock' in `svg`
 * and 'clock' in `png` are two pictures. A key in both lists would get the .png, because those
 * pairs come later, and an entry of `named` would replace either.
 */
const sameName = (lines: readonly string[], suffix: string) =>
  lines.flatMap((line) => line.split(' ')).map((key) => [key, online(key + suffix)])

/**
 * Serves both while a picture loads and when it fails, and lies in another folder than the
 * pictures that `online` addresses. Like `online` and `sameName`, it has to be defined above
 * `imageTable`, which uses all three as soon as the module is loaded.
 */
const defaultPicture = '/static/locality/imagedefault.png?time='

/** The path of every picture that pages show, by its key. */
export const imageTable = {
  ...Object.fromEntries([...sameName(svg, '.svg'), ...sameName(png, '.png')]),
  ...Object.fromEntries(Object.entries(named).map(([key, file]) => [key, online(file)])),
  loadFail: defaultPicture,
  loading: defaultPicture,
} as Record<PictureKey, string>

/**
 * Object keys are strings, so the codes 3 and '3' find the same entry, but '03' finds none.
 * Several codes may share a picture, as 10, 13 and 14 do. A code without an entry looks like code
 * 9, so a new type shows that picture until it is added here.
 */
const projectTypes: Record<string, PictureKey> = {
  1: 'pumpRepair',
  2: 'fanRepair',
  3: 'pipelineRepair',
  4: 'antiCorrosion',
  5: 'anticorRosive',
  6: 'environMent',
  7: 'defectionRepair',
  8: 'protection',
  9: 'otherRepair',
  10: 'shipEpoxy',
  11: 'eCoating',
  12: 'motorRepair',
  13: 'shipEpoxy',
  14: 'shipEpoxy',
}

/** The picture of a project type, a code of dictionary "A002". */
export function projectTypePictures(code?: string | number | null): string {
  // A missing code is looked up as '', which has no entry, and so takes the same way as an unknown
  // one. Code 13 gives 'shipEpoxy' and then '/static/online/shipEpoxy.svg?time='; code 15 gives
  // nothing, then 'otherRepair' and its path. The fallback is applied to the key and not to the
  // path, so the result comes from `imageTable` either way.
  return imageTable[projectTypes[code ?? ''] ?? 'otherRepair']
}
