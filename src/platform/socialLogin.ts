import { config } from '@/config'
import { attempt, type Outcome } from './outcome'

export type SocialLogin = 'weixin' | 'apple'

/** What the account tells of its owner: `openId` is always there. */
export type SocialProfile = { openId: string } & Record<string, unknown>

const FIRST_IOS = 13
/** How Apple says that the user won't. */
const APPLE_CANCELLED = 1001

const hasAppleLogin = () => {
  const { osName, osVersion } = uni.getSystemInfoSync()
  return osName === 'ios' && parseInt(osVersion) >= FIRST_IOS
}

interface Provider {
  id: string
  /** False when the login needs an app that the phone doesn't have. */
  isAppExist?: boolean
}

/** The accounts that this device can vouch for. */
export async function findSocialLogins(): Promise<SocialLogin[]> {
  const found = await attempt(() => uni.getProvider({ service: 'oauth' }))
  const providers: Provider[] = found.state === 'done' ? found.value.providers : []
  const works = { weixin: config.WECHAT_LOGIN, apple: hasAppleLogin() }
  return (['weixin', 'apple'] as const).filter(
    (login) => works[login] && providers.some(({ id, isAppExist }) => id === login && isAppExist !== false),
  )
}

/** Resolves once the user has decided, however long they take on the other app's sheet. */
export async function signInAt(provider: SocialLogin): Promise<Outcome<unknown>> {
  const signedIn = await attempt(() => uni.login({ provider }))
  const isCancelled = signedIn.state !== 'done' && Number(signedIn.code) === APPLE_CANCELLED
  return isCancelled ? { state: 'cancelled' } : signedIn
}

export const readSocialProfile = (provider: SocialLogin): Promise<Outcome<SocialProfile>> =>
  attempt(async () => (await uni.getUserInfo({ provider })).userInfo as unknown as SocialProfile)
