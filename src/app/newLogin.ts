import { api } from '@/api'
import { needResult } from '@/api/answers'
import { quietly, takeFailure } from '@/api/failure'
import { track } from '@/api/track'
import type { LoginResult, Member } from '@/api/types/members'
import { reportRegistration } from '@/platform/attribution'
import { toast } from '@/screen/feedback'
import { removeStored, writeStored } from '@/storage/storage'
import { noteLogin, welcomeMember } from '@/storage/user'
import { useMallLoginStore } from '@/store/mallLogin'
import { useOrderStore } from '@/store/order'
import { useStatusStore } from '@/store/status'
import { useUserStore } from '@/store/user'
import { nowSeconds } from '@/utils/time'
import { signInToChat } from './chat'
import { bindInviter } from './inviter'
import { beginLogin, clearSession, isAnyoneLoggedIn, logins } from './session'

export type LoginWay = '验证码登录' | '账号密码登录' | '手机号一键登录'

/**
 * A login without its member would not know what is theirs. The code that it took counts once: a lost answer is
 * asked for again.
 */
async function findMember({ token }: LoginResult): Promise<Member> {
  const ask = () => api.common.userInfo.post({ token })
  const answer = await ask().catch((error) => (takeFailure(error), ask()))
  return needResult({ ...answer, result: token && answer.result?.member_id ? answer.result : null })
}

/** What asks for a login. It may come to none, as when the user changes their mind. */
export type AskLogin = () => Promise<LoginResult | false | undefined>

/**
 * Keeps a new login and starts all that belongs to it, whichever way it comes. Resolves to the member's record. What
 * `first` asks for has the network to itself.
 */
export async function logIn(
  ask: AskLogin,
  way: LoginWay,
  first?: (member: Member) => Promise<unknown>,
): Promise<Member | false | undefined> {
  const takeOver = beginLogin()
  const login = await ask()
  if (!login) return login
  const member = await findMember(login)
  takeOver()
  if (isAnyoneLoggedIn()) clearSession()
  writeStored('token', login.token)
  writeStored('loginType', way)
  writeStored('userPhone', member.username ?? '')
  welcomeMember(member.member_id)
  keepMallLogin(login)
  removeStored('shareUserPhone')
  // Unknown until the server has said it.
  removeStored('isOffice')
  toast('登录成功')
  const asked = first?.(member)
  track({ event_name: 'login', startTime: nowSeconds() })

  logins.value++
  quietly(beginWork(asked))
  return member
}

async function beginWork(asked?: Promise<unknown>) {
  const isOver = noteLogin()
  await asked
  if (isOver()) return
  quietly(api.index.register_activity())
  quietly(signInToChat())
  useStatusStore().setImMesNum()
  bindInviter()
  reportRegistration()
  quietly(useOrderStore().getNum())
  quietly(useUserStore().getHandler())
  quietly(api.office.index_.get({}).then(useStatusStore().set_isOffice))
  quietly(loadRealName())
}

function keepMallLogin({ jcmall_res }: LoginResult) {
  const mall = jcmall_res?.data
  if (!mall?.token) return
  const mallLogin = useMallLoginStore()
  mallLogin.login({ token: mall.token, time: (mall.expires_time ?? 0) - nowSeconds() })
  mallLogin.uid = mall.userInfo?.uid ?? 0
  mallLogin.userInfo = mall.userInfo ?? {}
}

async function loadRealName() {
  const { result } = await api.me.bankcard.post({})
  if (result?.name && result.personal_id_face) useUserStore().isRealName = true
}
