import { expect, test, vi } from 'vitest'
import { seen } from '@/testing/uni'
import { CAMERA, LOCATION, PUSH, READ_PHONE_STATE, requestAppPermission, type PermissionRequest } from './permission'

interface Device {
  platform: 'android' | 'ios'
  /** What the app's authorisation settings say. */
  settings?: Record<string, string>
  /** Android: has the app the permission, and what does the user answer? */
  has?: boolean
  answer?: 'granted' | 'deniedPresent' | 'deniedAlways'
  /** iOS: the kinds of notices that the app may show. */
  notices?: number
}

function use({ platform, settings = {}, has = false, answer, notices = 0 }: Device) {
  Object.assign(uni, {
    getSystemInfoSync: () => ({ platform, windowWidth: 375 }),
    getAppAuthorizeSetting: () => settings,
    openAppAuthorizeSetting: () => {},
  })
  const explanation = { show: vi.fn(), close: vi.fn() }
  const ask = vi.fn((names: string[], then: (result: object) => void) =>
    then({ granted: [], deniedPresent: [], deniedAlways: [], [answer!]: names }),
  )
  vi.stubGlobal('plus', {
    android: { runtimeMainActivity: () => ({}), invoke: () => (has ? 0 : -1), requestPermissions: ask },
    ios: {
      importClass: () => ({ sharedApplication: () => ({ currentUserNotificationSettings: () => ({ plusGetAttribute: () => notices }) }) }),
      deleteObject() {},
    },
    nativeObj: { View: vi.fn(() => explanation) },
  })
  return { ask, explanation }
}

const check = { checkOnly: true }

test.each<[string, Device, PermissionRequest, answer: number, asked: boolean, offersSettings: boolean | string]>([
  ['settings allow it', { platform: 'android', settings: { cameraAuthorized: 'authorized' } }, { permissionID: CAMERA }, 1, false, false],
  ['Android has granted it', { platform: 'android', has: true }, { permissionID: LOCATION }, 1, false, false],
  ['granted when asked', { platform: 'android', answer: 'granted' }, { permissionID: READ_PHONE_STATE }, 1, true, false],
  ['refused this time', { platform: 'android', answer: 'deniedPresent' }, { permissionID: CAMERA }, -1, true, false],
  ['refused for good', { platform: 'android', answer: 'deniedAlways' }, { permissionID: CAMERA }, -1, true, true],
  ['a look asks nothing', { platform: 'android' }, { permissionID: CAMERA, ...check }, 0, false, false],
  ['Android notices are never asked for', { platform: 'android' }, { permissionID: PUSH }, -1, false, true],
  ['a look at notices', { platform: 'android' }, { permissionID: PUSH, ...check }, 0, false, false],
  ['iOS asks at the first use', { platform: 'ios' }, { permissionID: CAMERA }, 1, false, false],
  ['iOS has no such permission', { platform: 'ios' }, { permissionID: READ_PHONE_STATE }, 1, false, false],
  ['iOS asks for notices only in its settings', { platform: 'ios' }, { permissionID: PUSH }, -1, false, '还没有通知权限，立即去设置开启？'],
  [
    'notices that iOS shows',
    { platform: 'ios', settings: { notificationAuthorized: 'config error' }, notices: 7 },
    { permissionID: PUSH },
    1,
    false,
    false,
  ],
  ['refused on iOS', { platform: 'ios', settings: { cameraAuthorized: 'denied' } }, { permissionID: CAMERA }, -1, false, true],
])('%s', async (_, device, request, answer, asked, offersSettings) => {
  const { ask, explanation } = use(device)
  expect(await requestAppPermission(request)).toBe(answer)
  expect(ask).toHaveBeenCalledTimes(Number(asked))
  expect(explanation.close).toHaveBeenCalledTimes(Number(asked))
  const question = offersSettings === true ? '还没有该权限，立即去设置开启？' : offersSettings
  expect(seen.modals).toEqual(question ? [question] : [])
})

test('who allows the rough position alone has allowed it', async () => {
  const { ask } = use({ platform: 'android' })
  const [exact, rough] = ['FINE', 'COARSE'].map((kind) => `android.permission.ACCESS_${kind}_LOCATION`)
  ask.mockImplementation((_, then) => then({ granted: [rough], deniedPresent: [], deniedAlways: [exact] }))
  expect(await requestAppPermission({ permissionID: LOCATION })).toBe(1)
  expect(ask.mock.calls[0]![0]).toEqual([exact, rough])
})
