import type { PageResult, PushPayload } from '@/core/records'
import type { PushNotice } from './push'
import type { Session, User } from './tables'
import type { Store } from './store'

export { Refusal } from './refusal'

/** Answers server calls of one subject. */
export type Calls = (platform: Platform) => void

export interface Platform {
  /** Answers a call of a signed-in user. What `answer` returns is the payload of the reply. */
  on<Body = object>(path: Path, answer: (call: UserCall<Body>) => unknown): void
  /** Answers a call that needs no session. */
  onPublic<Body = object>(path: Path, answer: (call: Call<Body>) => unknown): void
  /** Sends a push message to every phone of a user, where the app opens the page that it names; tells how many got it. */
  push(userId: string, payload?: PushPayload, notice?: PushNotice): number
  store: Store
  options: PlatformOptions
}

export interface PlatformOptions {
  /** In milliseconds. */
  accessTokenLife: number
  refreshTokenLife: number
  /** Takes the place of the text message that brings a code to a phone. */
  onCode: (phone: string, code: string) => void
}

/** "POST api/Project/PrjList", or "GET PROC api/sysRegion/list" where the call goes to another role than "API". */
export type Path = `${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`

/** Each role of the server has an address of its own. */
export function toAddress(path: Path) {
  const [method, role, route] = path.split(' ') as [string, string, string?]
  return { method, address: route ? `/platform/${role.toLowerCase()}/${route}` : `/platform/api/${role}` }
}

export interface Call<Body> {
  /** The fields of the JSON body, the form, the query string and the path, each with a small first letter. */
  body: Body
  /** The files of an upload, in their order. */
  files: File[]
}

export interface UserCall<Body> extends Call<Body> {
  user: User
  session: Session
}

/** Returned where a reply has fields of its own beside its payload. */
export class ReplyWith {
  constructor(
    readonly fields: object,
    readonly data: unknown,
  ) {}
}

export interface PageQuery {
  /** The number of the page; some calls name it in the other way. */
  pageNo?: number
  page?: number
  /** How many rows it has. */
  pageSize?: number
  size?: number
  searchValue?: string
}

/** Cuts the asked page out of all rows. */
export function paged<Row>(rows: Row[], query: PageQuery): PageResult<Row> {
  const size = Math.max(1, Number(query.pageSize ?? query.size) || 10)
  const end = Math.max(1, Number(query.pageNo ?? query.page) || 1) * size
  const hasNextPage = end < rows.length
  return {
    items: rows.slice(end - size, end),
    hasNextPage,
    hasNextPages: hasNextPage,
    total: rows.length,
    totalCount: rows.length,
    totalPages: Math.ceil(rows.length / size),
  }
}
