/*
 * Rotates through the loaded messages on a timer, while `load` swaps the list underneath and
 * restarts the rotation only for a new first message.
 */
import { ref } from 'vue'
import { $http } from '@/core/http'
import { $store } from '@/core/store'
import { whileShown } from '@/core/whileShown'
import type { MessageCategory } from '@/features/messages/records'

const nothing = '【没有消息】'

/** One line that shows the newest messages in turn, three seconds each, while the page is shown. */
export function useTicker() {
  const text = ref(nothing)
  let messages: MessageCategory[] = []
  let next = 0

  function showNext() {
    const message = messages[next] ?? messages[0]
    const { title = '消息', content = '' } = message ?? {}
    text.value = message ? `【${title}】：${content} ` : nothing
    // Runs from 1 to the list's length, and the length itself falls back to message 0 above: with
    // three messages 0, 1, 2, 3 (shown as 0), 1.
    next = (next % (messages.length || 1)) + 1
  }
  whileShown(showNext, 3000)

  async function load() {
    const { data } = await $http.get<MessageCategory[]>({
      method: 'api/Inform/GetNewMessage',
      data: { companyName: $store.userInfo.corpName },
    })
    // Without a list the old messages stay.
    if (!Array.isArray(data)) return
    const hasNews = data[0]?.content !== messages[0]?.content
    messages = data
    if (!hasNews) return
    next = 0
    showNext()
  }

  return { text, load }
}
