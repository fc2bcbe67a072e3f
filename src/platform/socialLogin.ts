import { config } from '@/config'
import { attempt, type Outcome, within } from './outcome'

export type SocialLogin = 'weixin' | 'apple'

/** What the account tells of its owner: `openId` is always there. */
export type SocialProfile = { openId: string } & Record<string, unknown>

const APPLE_MS = 10_000
const FIRST_IOS = 13

const hasAppleLogin = () => {
  const { osName, osVersion } = uni.getSystemInfoSync()
  return osName === 'ios' && parseInt(osVersion) >= FIRST_IOS
}

/** The accounts that this device can vouch for. */
export async function findSocialLogins(): Promise<SocialLogin[]> {
  const found = await attempt(() => uni.getProvider({ service: 'oauth' }))
  const providers = (found.state === 'done' ? found.value.provider : []) as string[]
  const works = { weixin: config.WECHAT_LOGIN, apple: hasAppleLogin() }
  return (['weixin', 'apple'] as const).filter((provider) => works[provider] && providers.includes(provider))
}

export const signInAt = (provider: SocialLogin): Promise<Outcome<unknown>> =>
  attempt(async () => {
    const login = uni.login({ provider })
    return provider === 'apple' ? within(APPLE_MS, Promise.resolve(login)) : login
  })

export const readSocialProfile = (provider: SocialLogin): Promise<Outcome<SocialProfile>> =>
  attempt(async () => (await uni.getUserInfo({ provider })).userInfo as unknown as SocialProfile)
