import type { Device, Failed } from '../device'

type Then = (result: { target: object }) => void

/** Services that vouch for the user. This phone has no SIM card, so no carrier does. */
export function oauth(device: Device) {
  const services = [weixin(device), univerify(device), ...(device.os === 'iOS' ? [apple(device)] : [])]
  return { getServices: (then: (found: object[]) => void) => device.answer(then, services) }
}

const univerify = (device: Device) => ({
  id: 'univerify',
  preLogin: (_then: unknown, failed: Failed) => device.answer(failed, { code: 30005, message: '未检测到SIM卡' }),
  closeAuthView: () => {},
})

/** WeChat tells who its user is to apps alone that bring their secret. */
function weixin(device: Device) {
  const service = {
    id: 'weixin',
    nativeClient: device.hasWeixin,
    authResult: { openid: 'weixin-1' },
    userInfo: { openid: 'weixin-1', nickname: '小军' },
    logout: (then: () => void) => device.answer(then),
    login(then: Then, failed: Failed) {
      if (!device.manifest.plus.distribute.plugins.oauth.weixin.appsecret) device.answer(failed, { code: -7, message: '业务参数配置缺失' })
      else if (device.user.turnsBackFrom('weixin')) device.answer(failed, { code: -2, message: '用户取消' })
      else device.answer(then, { target: service })
    },
    getUserInfo: (then: (result: object) => void) => device.answer(then, {}),
  }
  return service
}

/** Tells the address once, at the first login; who the user is it tells each time. */
function apple(device: Device) {
  const service = {
    id: 'apple',
    authResult: {},
    appleInfo: { user: 'apple-1' },
    login: (then: Then) => device.answer(then, { target: service }),
    getUserInfo: (then: (result: object) => void) => device.answer(then, {}),
  }
  return service
}
