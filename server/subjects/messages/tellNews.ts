import { afterCall, callerId } from '../../core/changes'
import { timeText } from '../../core/dates'
import type { Platform } from '../../core/subject'
import { newsOf } from './news'
import type { News } from './news'
import { kinds } from './tables'

type Table = ReturnType<typeof newsOf>

export type Tell = <Event extends keyof Table>(event: Event, about: Parameters<Table[Event]>[0]) => void

/** For what changes records, and tells whom it concerns. */
export type StoreAndTell = Pick<Platform, 'store' | 'tell'>

declare module '../../core/subject' {
  interface Platform {
    /** Tells whom it concerns what has happened, but not who has done it: `news.ts` says who hears of what. */
    tell: Tell
  }
}

export function createTell({ store, push }: Pick<Platform, 'store' | 'push'>): Tell {
  const table = newsOf(store)
  return (event, about) => {
    const news = (table[event] as (facts: typeof about) => News)(about)
    const { title, text, page, prjId = '', corpId = '', kind = kinds.news } = news
    for (const userId of new Set(news.to)) {
      if (userId === callerId()) continue
      store.messages.add({
        userId,
        corpId,
        noticeCategory: kind,
        noticeTitle: title,
        noticeContent: text,
        noticeTime: timeText(),
        prjId,
        page,
        readed: 0,
      })
      afterCall(() => push(userId, page, { title, body: text }))
    }
  }
}
