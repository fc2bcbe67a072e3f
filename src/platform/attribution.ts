import { config } from '@/config'
import { attempt, unavailable, within, type Outcome } from './outcome'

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

const attributionPlugin = (): AttributionPlugin | undefined =>
  (config.ATTRIBUTION_PLUGIN && uni.requireNativePlugin(config.ATTRIBUTION_PLUGIN)) || undefined

export const hasAttribution = () => Boolean(attributionPlugin())

/** Starts the plug-in; false when it still lacks a permission of its own. */
export async function startAttribution(): Promise<Outcome<boolean>> {
  const plugin = attributionPlugin()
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

export const askAttributionPermission = () => attributionPlugin()?.requestPermission()

/** Where the install came from; empty when nowhere in particular. */
export async function installChannel(): Promise<Outcome<string>> {
  const plugin = attributionPlugin()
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

export const reportRegistration = () => attributionPlugin()?.onRegister('douyin', true)
