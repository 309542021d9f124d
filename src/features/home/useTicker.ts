import { ref } from 'vue'
import { $http } from '@/core/http'
import { $store } from '@/core/store'
import type { MessageCategory } from '@/features/messages/records'
import { onHide } from '@/phone/pages'

const nothing = '【没有消息】'

/** One line that shows the newest messages in turn, three seconds each, while the page is shown. */
export function useTicker() {
  const text = ref(nothing)
  let messages: MessageCategory[] = []
  let index = 0
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)

  function show() {
    const { title, content } = messages[index]!
    text.value = `【${title}】：${content} `
  }

  function showNext() {
    index = index > messages.length - 2 ? 0 : index + 1
    show()
  }

  async function load() {
    const { data } = await $http.get<MessageCategory[]>({
      method: 'api/Inform/GetNewMessage',
      data: { companyName: $store.userInfo.corpName },
    })
    if (Array.isArray(data)) messages = data
    stop()
    if (!messages.length) return
    if (text.value === nothing) show()
    timer = setInterval(showNext, 3000)
  }

  onHide(stop)
  return { text, load }
}
