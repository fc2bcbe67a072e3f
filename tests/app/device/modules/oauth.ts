import type { Device, Failed } from '../device'

/** Services that vouch for the user. This phone has no SIM card, so no carrier does. */
export const oauth = (device: Device) => ({
  getServices: (then: (services: object[]) => void) => device.answer(then, [weixin(device), univerify(device)]),
})

const univerify = (device: Device) => ({
  id: 'univerify',
  preLogin: (_then: unknown, failed: Failed) => device.answer(failed, { code: 30005, message: '未检测到SIM卡' }),
  closeAuthView: () => {},
})

/** WeChat tells who its user is to apps alone that bring their secret. */
function weixin(device: Device) {
  const service = {
    id: 'weixin',
    authResult: { openid: 'weixin-1' },
    userInfo: { openid: 'weixin-1', nickname: '小军' },
    logout: (then: () => void) => device.answer(then),
    login(then: (result: { target: object }) => void, failed: Failed) {
      if (!device.manifest.plus.distribute.plugins.oauth.weixin.appsecret) device.answer(failed, { code: -7, message: '业务参数配置缺失' })
      else if (!device.hasWeixin) device.answer(failed, { code: -8, message: '客户端未安装' })
      else device.answer(then, { target: service })
    },
    getUserInfo: (then: (result: object) => void) => device.answer(then, {}),
  }
  return service
}
