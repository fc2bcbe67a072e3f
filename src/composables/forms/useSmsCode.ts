import { onUnload } from '@dcloudio/uni-app'
import { reactive, ref } from 'vue'
import { api } from '@/api'
import { isUnclear } from '@/api/failure'
import { noteTopPage } from '@/navigation/navigate'
import { hasNetwork } from '@/platform/network'
import { confirm, toast } from '@/screen/feedback'
import { isPhone } from '@/utils/isPhone'
import { firstFailure, type Check } from './useSubmit'

const WAIT_S = 60

export const phoneChecks = (phone: string): Check[] => [
  [!phone, '请输入手机号'],
  [!isPhone(phone.trim()), '请输入正确的手机号'],
]

/** What the code is for: 1 registering, 2 logging in or another phone number, 4 a new password. */
type Purpose = 1 | 2 | 4

/** Sends codes to a phone number, one at a time, and counts down to the next; `ask` answers false when the user stops it. */
export function useCodes(ask: (phone: string) => Promise<unknown>, checks = phoneChecks) {
  const sent = ref(false)
  const sending = ref(false)
  const seconds = ref(0)
  let timer: ReturnType<typeof setInterval>
  let receiver = ''

  function countDown() {
    const end = Date.now() + WAIT_S * 1000
    const tick = () => {
      seconds.value = Math.max(0, Math.ceil((end - Date.now()) / 1000) - 1)
      if (!seconds.value) clearInterval(timer)
    }
    timer = setInterval(tick, 1000)
    tick()
  }

  async function send(phone: string) {
    if (sending.value || seconds.value) return
    const notice = firstFailure(checks(phone))
    if (notice) return toast(notice)

    receiver = phone
    sending.value = true
    try {
      if ((await ask(phone.trim())) === false) return
      sent.value = true
      countDown()
    } finally {
      sending.value = false
    }
  }

  async function offerAnother() {
    clearInterval(timer)
    seconds.value = 0
    if (await confirm({ content: '没有收到回应，验证码可能已失效，请重新获取', confirmText: '重新获取' })) send(receiver)
  }

  /** Sends what a code proves. The server takes none twice: after a lost answer the user is offered another one. */
  async function spend<Answer>(work: () => Promise<Answer>) {
    const isOnTop = noteTopPage()
    const isConnected = await hasNetwork()
    try {
      return await work()
    } catch (error) {
      if (isUnclear(error) && isConnected && isOnTop()) error.tell = offerAnother
      throw error
    }
  }

  onUnload(() => clearInterval(timer))

  /** `sent` stays true from the first code on; `seconds` are left until another may be sent. */
  return reactive({ send, spend, sent, sending, seconds })
}

export type SmsCode = ReturnType<typeof useCodes>

/** The same for codes of the platform. */
export const useSmsCode = (type: Purpose) => useCodes((sms_mobile) => api.login.sendSms.post({ sms_mobile, type }))
