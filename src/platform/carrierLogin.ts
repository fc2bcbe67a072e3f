import { config } from '@/config'
import { attempt, unavailable, within, type Outcome } from './outcome'

/** What the carrier gives for the number of this device. */
export interface CarrierGrant {
  access_token: string
  openid: string
}

export interface CarrierSheet {
  /** False leaves the page in sight above the sheet. */
  fullScreen: boolean
  documents: { title: string; url: string }[]
}

const CHECK_MS = 10_000
/** How the service says that the user wants another way to log in, or none. */
const userCodes = [30002, 30003]

/** Can this device's own number be used for a login? */
export const checkCarrierLogin = (): Promise<Outcome> =>
  attempt(() => within(CHECK_MS, uni.preLogin({ provider: 'univerify' }) as unknown as Promise<void>))

/** Opens the carrier's sheet; it stays open until `closeCarrierSheet`. */
export async function openCarrierSheet({ fullScreen, documents }: CarrierSheet): Promise<Outcome<CarrierGrant>> {
  const opened = await attempt(async () => {
    const { authResult } = await uni.login({
      provider: 'univerify',
      univerifyStyle: {
        fullScreen,
        icon: { path: 'static/logo.png', width: '75px', height: '60px' },
        authButton: { title: '本机号码一键登录' },
        otherLoginButton: { visible: false },
        privacyTerms: { defaultCheckBoxState: false, privacyItems: documents },
      },
    })
    const { access_token, openid } = authResult as unknown as CarrierGrant
    return { access_token, openid }
  })
  if (opened.state === 'failed' && userCodes.includes(Number(opened.code))) return { state: 'cancelled' }
  return opened
}

export const closeCarrierSheet = () => uni.closeAuthView()

/** The phone number behind a grant, from the app's cloud function. */
export async function carrierNumber(grant: CarrierGrant): Promise<Outcome<string>> {
  if (!config.CARRIER_NUMBER_URL) return unavailable
  return attempt(async () => {
    const { data } = await uni.request({ url: config.CARRIER_NUMBER_URL, method: 'POST', data: grant })
    return (data as { res: { phoneNumber: string } }).res.phoneNumber
  })
}
