import { config } from '@/config'

/** Ids of the native plug-ins in this build; what has none is "unavailable". */
const ids = {
  push: config.PUSH_PLUGIN,
  attribution: config.ATTRIBUTION_PLUGIN,
}

export function nativePlugin<Plugin>(name: keyof typeof ids): Plugin | undefined {
  const id = ids[name]
  return (id && uni.requireNativePlugin(id)) || undefined
}
