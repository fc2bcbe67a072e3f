import { confirm } from '@/screen/feedback'
import { showExplanation } from './explanation'
import { permissionKinds, PUSH, type PermissionAnswer, type PermissionRequest } from './permissionKinds'

export * from './permissionKinds'

/** What the system says: 1 granted, 0 not now, -1 refused for good. */
type SystemAnswer = 1 | 0 | -1

export async function requestAppPermission(request: PermissionRequest): Promise<PermissionAnswer> {
  const answer = await askSystem(request)
  if (answer === 1) return 1
  if (request.checkOnly) return 0
  if (answer === -1) await offerSettings(request.permissionID === PUSH && isIos() ? '通知' : '该')
  return -1
}

export async function offerSettings(which = '该') {
  const question = { title: '温馨提示', content: `还没有${which}权限，立即去设置开启？`, confirmText: '去设置' }
  if (await confirm(question)) gotoAppPermissionSetting()
}

/** The app's own page in the system settings. */
export function gotoAppPermissionSetting() {
  uni.openAppAuthorizeSetting({ fail: () => {} })
}

const isIos = () => uni.getSystemInfoSync().platform === 'ios'

async function askSystem(request: PermissionRequest): Promise<SystemAnswer> {
  const { permissionID } = request
  if (permissionID === PUSH && isIos()) return areIosNoticesOn() ? 1 : -1
  const { setting } = permissionKinds[permissionID]
  const state = setting && uni.getAppAuthorizeSetting()[setting]
  if (state === 'authorized') return 1
  // iOS asks by itself at the first use.
  if (isIos()) return state === 'denied' ? -1 : 1
  return permissionID === PUSH ? -1 : askAndroid(request)
}

/** The framework tells it only to apps with its own push service, which would get in the way of theirs. */
function areIosNoticesOn() {
  const settings = plus.ios.importClass('UIApplication').sharedApplication().currentUserNotificationSettings()
  const kinds = settings.plusGetAttribute('types')
  plus.ios.deleteObject(settings)
  return kinds !== 0
}

async function askAndroid({ permissionID, checkOnly, ...wording }: PermissionRequest): Promise<SystemAnswer> {
  const { lesser, ...explanation } = permissionKinds[permissionID]
  const names = [permissionID, ...(lesser ? [lesser] : [])].map((name) => `android.permission.${name}`)
  try {
    const activity = plus.android.runtimeMainActivity()
    const isGranted = names.some((name) => plus.android.invoke(activity, 'checkSelfPermission', name) === 0)
    if (isGranted || checkOnly) return isGranted ? 1 : 0
  } catch {
    return 0
  }
  const hideExplanation = showExplanation({ ...explanation, ...wording })
  const answer = await new Promise<SystemAnswer>((resolve) => {
    plus.android.requestPermissions(
      names,
      ({ granted, deniedAlways }) => resolve(granted.length ? 1 : deniedAlways.length ? -1 : 0),
      () => resolve(0),
    )
  })
  hideExplanation()
  return answer
}
