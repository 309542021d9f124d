import { checkMobile } from '@/core/checkMobile'
import { platformAppId } from '@/core/config'
import { debounce } from '@/core/debounce'
import { $http } from '@/core/http'
import { $store } from '@/core/store'
import { $t } from '@/core/texts'
import { showToast } from '@/phone/notices'
import { useCountdown } from './countdown'

/** Has a log-in code sent to a phone. `left` counts the seconds until the next one can be asked for. */
export function useCodeRequest(phoneNumber: () => string) {
  const { left, start, stop } = useCountdown($store.count)

  const request = debounce(async () => {
    const phone = phoneNumber()
    if (left.value !== undefined) return
    if (!phone) return showToast($t('login.countplace'))
    if (checkMobile(phone)) return showToast($t('login.accountCheck'))

    start()
    try {
      const data = { appId: platformAppId, phone }
      await $http.get({ method: 'authApi/auth/GetVerificationCode', data, baseURL: 'USER' })
    } catch (error) {
      stop()
      throw error
    }
  }, 200)

  return { left, request }
}
