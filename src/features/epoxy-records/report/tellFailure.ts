import type { CallFailure } from '@/core/http'
import { showToast } from '@/phone/notices'

/** Says what has failed, with the server's reason where it gives one. Without an answer it may have worked. */
export function tellFailure(what: string, error: unknown) {
  const { reply, isUnanswered } = error as Partial<CallFailure>
  if (isUnanswered) return
  showToast(reply?.message ? `${what}：${reply.message}` : what, { duration: 3000 })
}
