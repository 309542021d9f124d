/** The JSON body of every reply of the server platform. */
export interface ServerReply<Data = unknown> {
  /** 200 to 299 is success. */
  code: number
  message?: string
  data: Data
  /** The same payload as `data`: some calls fill one, some the other. */
  result: Data
  errorCode?: string
}

/** A page of rows, as the payload of a list call. */
export interface PageResult<Row> {
  items: Row[]
  hasNextPage: boolean
  hasNextPages: boolean
  total: number
  totalCount: number
  totalPages: number
}

/** The signed-in user. */
export interface UserInfo {
  id: string
  name: string
  phone: string
  /** Address of the avatar. */
  head: string
  /** The user's Quorrin number. */
  account: string
  /** Empty until the user has chosen a company. */
  corpId: string
  corpName: string
  corpUserList: Corp[]
  isBindWX: 0 | 1
  isBindIOS: 0 | 1
  /** Address of the stored signature. */
  sign: string
  /** 1 once the face was verified. */
  isRealNameCheck: 0 | 1
  /** The job number. */
  userCode: string
  /** Hours worked. */
  manHourSum: number
}

export interface Corp {
  corpId: string
  corpName: string
}

export interface TokenPair {
  accessToken: string
  refreshToken: string
}

/** A code table: what the codes in records mean. */
export interface DictGroup {
  dictCode: string
  sysDictDatas: DictItem[]
}

export interface DictItem {
  code: string
  value: string
}

export interface Region {
  id: number
  /** 0 at the top level. */
  pid: number
  name: string
  /** 1 at the top level. */
  level: number
}

/** An uploaded file. */
export interface FileRecord {
  /** What forms send. */
  id: string
  name: string
  /** Its address; some pages read it by the other name. */
  url: string
  filePath: string
  /** A photo with texts printed on it. */
  filePath_W?: string
}

/** How users have rated a photo. */
export interface ImageComment {
  topCount: number
  stepOnCount: number
  /** The signed-in user holds an up mark. */
  top: boolean
  /** The signed-in user holds a down mark. */
  stepOn: boolean
}

/** What a push message carries: the page that it opens. */
export interface PushPayload {
  url?: string
  query?: Record<string, string | number>
}

/** A project in a list from which one is chosen. */
export interface WorkFlowProject {
  prjInfoId: string
  prjName: string
  prjCode: string
  createByName?: string
  /** Number of the contract. */
  buyerBillno?: string
  serviceBuyer?: string
}

/** The newest version of the app, as the server names it. */
export interface AppVersion {
  /** In dotted numbers. */
  versioncode: string
  /** The version as users read it. */
  versionname: string
  /** Of the installation package; empty while there is none to offer. */
  apkurl: string
  /** What is new. */
  desmess: string
  /** "0" forces the update. */
  isUpdate: '0' | '1'
  /** The page that invitations lead to; empty for the app's own. */
  shareMiddlePage: string
}
