import type { LoginDevice } from '@/api/types/members'
import { readStored } from '@/storage/storage'

export const loginDevice = (): 'ios' | 'android' => (uni.getDeviceInfo().platform === 'ios' ? 'ios' : 'android')

/** From where and on what somebody logs in. */
export function deviceFields(): LoginDevice {
  const { model, appVersionCode, osName, osVersion } = uni.getSystemInfoSync()
  const { cityId = '', provinceId = '' } = readStored('locCityId') || {}
  return {
    member_cityid: cityId,
    member_provinceid: provinceId,
    model,
    appVersionCode,
    osName,
    osVersion,
    loginDevice: loginDevice(),
  }
}
