import { config } from '@/config'
import { attempt, unavailable, within, type Outcome } from './outcome'
import { nativePlugin } from './plugins'

/** Tells a short-video platform which installs and registrations its videos brought. */
interface AttributionPlugin {
  init(accountId: string, mode: '1'): void
  checkPermission(then: (answer: { code: string }) => void): void
  requestPermission(): void
  startEventLog(): void
  getInstallChannel(then: (answer: { dyChannel?: string }) => void): void
  onRegister(method: string, success: boolean): void
}

const ANSWER_MS = 5000

/** Starts the plug-in; false when it still lacks a permission of its own. */
export async function startAttribution(): Promise<Outcome<boolean>> {
  const plugin = nativePlugin<AttributionPlugin>('attribution')
  if (!plugin) return unavailable
  return attempt(async () => {
    plugin.init(config.ATTRIBUTION_ID, '1')
    const { code } = await within(
      ANSWER_MS,
      new Promise<{ code: string }>((resolve) => {
        plugin.checkPermission(resolve)
      }),
    )
    if (code === '1') plugin.startEventLog()
    return code === '1'
  })
}

export const askAttributionPermission = () => nativePlugin<AttributionPlugin>('attribution')?.requestPermission()

/** Where the install came from; empty when nowhere in particular. */
export async function installChannel(): Promise<Outcome<string>> {
  const plugin = nativePlugin<AttributionPlugin>('attribution')
  if (!plugin) return unavailable
  return attempt(() =>
    within(
      ANSWER_MS,
      new Promise<string>((resolve) => {
        plugin.getInstallChannel(({ dyChannel }) => resolve(dyChannel ?? ''))
      }),
    ),
  )
}

export const reportRegistration = () => nativePlugin<AttributionPlugin>('attribution')?.onRegister('douyin', true)
