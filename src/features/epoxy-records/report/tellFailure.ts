import { CallFailure } from '@/core/http'
import { showToast } from '@/phone/notices'

/** Says what has failed, with the server's reason where it gives one. */
export function tellFailure(what: string, error: unknown) {
  const reason = error instanceof CallFailure && error.reply.message
  showToast(reason ? `${what}：${reason}` : what, { duration: 3000 })
}
