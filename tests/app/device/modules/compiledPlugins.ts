import type { Device } from '../device'
import { known } from '../known'
import { privateScreen } from './privateScreen'
import { push } from './push'

interface Call {
  package: string
  class: string
  name: string
  /** The types of the values. */
  method?: { type: string }[]
  params?: unknown[]
}

type Hear = (call: { id: number; name: string; params: unknown[] }) => void

/** Plug-ins that were compiled into the app. The framework numbers the functions that it hands over, and is told which to call. */
export function compiledPlugins(device: Device) {
  const plugins: Record<string, object> = { TencentCloudPush: push(device), PrivateScreen: privateScreen(device) }
  /** Each system writes their names in its own way. */
  const find = (call: Call) => Object.keys(plugins).find((name) => RegExp(name, 'i').test(`${call.package} ${call.class}`))!

  return {
    invokeSync(call: Call, hear: Hear) {
      const { method = [], params = [] } = call
      const values = params.map((value, index) => {
        const { type } = method[index]!
        return type === 'UTSCallback'
          ? (...told: unknown[]) => device.answer(hear, { id: value as number, name: type, params: told })
          : value
      })
      const plugin = known(find(call), plugins[find(call)]!, device.faults.add) as Record<string, unknown>
      const member = plugin[call.name.replace(/^s_|ByJs$/g, '')]
      return { params: typeof member === 'function' ? member(...values) : member }
    },
  }
}
