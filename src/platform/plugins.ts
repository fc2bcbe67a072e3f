/** Ids of the native plug-ins in this build; what has none is "unavailable". */
const ids = {
  push: import.meta.env.VITE_PUSH_PLUGIN as string | undefined,
  attribution: import.meta.env.VITE_ATTRIBUTION_PLUGIN as string | undefined,
}

export function nativePlugin<Plugin>(name: keyof typeof ids): Plugin | undefined {
  const id = ids[name]
  return (id && uni.requireNativePlugin(id)) || undefined
}
