import { needResult } from '@/api/answers'
import { useCodes } from '@/composables/forms/useSmsCode'
import { type Check } from '@/composables/forms/useSubmit'
import { mall } from '@/mall/api'
import { openSheet, toast } from '@/screen/feedback'
import { isPhone } from '@/utils/isPhone'
import WordCheck from './WordCheck.vue'

export const mallPhoneChecks = (phone: string): Check[] => [
  [!phone.trim(), '请填写手机号码'],
  [!isPhone(phone.trim()), '请输入正确的手机号码'],
]

/** Codes that the mall sends, once its words have been tapped; `type` says what for. `checks` come before those of the number. */
export const useMallCode = (type: string, checks: () => Check[] = () => []) =>
  useCodes(
    async (phone) => {
      const captchaVerification = await openSheet<string>(WordCheck, {})
      if (!captchaVerification) return false
      const { key } = needResult(await mall.buyer.getCodeApi())
      const { message } = await mall.buyer.registerVerify({ phone, type, key, captchaType: 'clickWord', captchaVerification })
      toast(message || '验证码已发送')
    },
    (phone) => [...checks(), ...mallPhoneChecks(phone)],
  )
