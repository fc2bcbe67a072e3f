import { api } from '@/api'
import { quietly, takeFailure } from '@/api/failure'
import type { LoginResult, Member } from '@/api/types/members'
import { track } from '@/api/track'
import { reportRegistration } from '@/platform/attribution'
import { useAppStore } from '@/store/app'
import { useIndexStore } from '@/store/indexStore'
import { useOrderStore } from '@/store/order'
import { useUserStore } from '@/store/user'
import { toast } from '@/utils/feedback'
import { removeStored, writeStored } from '@/utils/storage'
import { nowSeconds } from '@/utils/time'
import { signInToChat } from './chat'
import { bindInviter } from './inviter'
import { clearSession, isLoggedIn, logins } from './session'

export type LoginWay = '验证码登录' | '账号密码登录' | '手机号一键登录'

/**
 * Keeps a new login and starts all that belongs to it, whichever way it came.
 * Resolves to the member's record; nobody needs to wait for the rest.
 */
export async function completeLogin(login: LoginResult, way: LoginWay): Promise<Member> {
  if (isLoggedIn()) clearSession()
  writeStored('token', login.token)
  writeStored('loginType', way)
  keepMallLogin(login)
  removeStored('shareUserPhone')
  toast('登录成功')
  track({ event_name: 'login', startTime: nowSeconds() })

  logins.value++

  quietly(api.index.register_activity())
  quietly(signInToChat())
  useIndexStore().setImMesNum()
  bindInviter()
  reportRegistration()
  quietly(useOrderStore().getNum())
  quietly(useUserStore().getHandler())
  loadOffice()
  quietly(loadRealName())
  return loadMember()
}

function keepMallLogin({ jcmall_res }: LoginResult) {
  const mall = jcmall_res?.data
  if (!mall?.token) return
  const app = useAppStore()
  app.login({ token: mall.token, time: mall.expires_time - nowSeconds() })
  app.uid = mall.userInfo.uid
  app.userInfo = mall.userInfo
}

async function loadMember(): Promise<Member> {
  const { result } = await api.common.userInfo.post({})
  writeStored('userPhone', result.username ?? '')
  writeStored('member_id', result.member_id ?? '')
  return result
}

/** No answer counts as no office. */
async function loadOffice() {
  const answer = await api.office.index_.get({}).catch((error) => {
    takeFailure(error)
    return false as const
  })
  useIndexStore().set_isOffice(answer)
}

async function loadRealName() {
  const { result } = await api.me.bankcard.post({})
  if (result?.name && result.personal_id_face) useUserStore().isRealName = true
}
