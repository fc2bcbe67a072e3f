import { ref } from 'vue'
import { api } from '@/api'
import { needResult } from '@/api/answers'
import type { LoginResult } from '@/api/types/members'
import { deviceFields } from '@/app/device'
import { carrierNumber, checkCarrierLogin, closeCarrierSheet, openCarrierSheet, type CarrierSheet } from '@/platform/carrierLogin'
import { toast } from '@/screen/feedback'

/** Logs in with the number that the phone's carrier vouches for. */
export function useCarrierLogin(sheet: CarrierSheet) {
  const available = ref(false)
  const open = ref(false)

  async function check() {
    available.value = (await checkCarrierLogin()).state === 'done'
    return available.value
  }

  /** Resolves to a login for `logIn`, to nothing when the user closed the sheet, and to false when it failed. */
  async function login(): Promise<LoginResult | false | undefined> {
    if (open.value) return
    open.value = true
    try {
      const grant = await openCarrierSheet(sheet)
      if (grant.state === 'cancelled') return
      const number = grant.state === 'done' ? await carrierNumber(grant.value) : grant
      if (grant.state !== 'done' || number.state !== 'done') {
        toast('登录失败，请重试')
        return false
      }
      const phone = { code: `app${number.value}`, ...grant.value }
      return needResult(await api.login.getphone.post({ ...phone, ...deviceFields() }))
    } finally {
      closeCarrierSheet()
      open.value = false
    }
  }

  return { available, open, check, login }
}
