import { reactive } from 'vue'
import type { AskLogin, LoginWay } from '@/app/newLogin'
import { useCarrierLogin } from '@/composables/actions/useCarrierLogin'
import { config } from '@/config'

const document = (title: string, code: string) => ({
  title,
  url: `${config.DOCUMENT_URL}home/Document/index?code=${code}`,
})

const documents = [document('用户协议', 'agreement_yonghu'), document('隐私政策', 'agreement_yinsi')]

/** The login with the number of this very phone; it offers itself once. */
export function useOwnNumber(enter: (ask: AskLogin, way: LoginWay) => unknown) {
  const carrier = useCarrierLogin({ fullScreen: true, documents })
  let offered = false

  const login = () => enter(carrier.login, '手机号一键登录')

  async function offer() {
    if (!(await carrier.check()) || offered) return
    offered = true
    await login()
  }

  return reactive({ available: carrier.available, open: carrier.open, login, offer })
}
