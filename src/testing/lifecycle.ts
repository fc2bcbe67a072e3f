/** Stands in for the framework's page hooks: what a page registers, a test runs by `runHook`. */

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Hook = (argument?: any) => unknown

const hooks = new Map<string, Hook[]>()

function register(name: string) {
  return (hook: Hook) => void hooks.set(name, [...(hooks.get(name) ?? []), hook])
}

export const onLaunch = register('launch')
export const onLoad = register('load')
export const onShow = register('show')
export const onReady = register('ready')
export const onHide = register('hide')
export const onUnload = register('unload')
export const onBackPress = register('backPress')
export const onShareAppMessage = register('shareAppMessage')
export const onShareTimeline = register('shareTimeline')

/** Runs the hooks of one kind in order: `await runHook('load', { id: '7' })`. */
export function runHook(name: string, argument?: unknown) {
  return Promise.all((hooks.get(name) ?? []).map((hook) => hook(argument)))
}

export function clearHooks() {
  hooks.clear()
}
