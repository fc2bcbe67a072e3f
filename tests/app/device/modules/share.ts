import type { Device, Failed } from '../device'

/** WeChat, if it is installed: it takes cards and opens mini-programs. */
export function share(device: Device) {
  const weixin = {
    id: 'weixin',
    authenticated: true,
    nativeClient: true,
    send(card: object, then: () => void, failed: Failed) {
      if (!device.user.allows('share')) return device.answer(failed, { code: -2, message: 'User cancelled' })
      device.handOver('weixin', card)
      device.answer(then)
    },
    launchMiniProgram: (program: object) => device.handOver('weixin', program),
  }
  return { getServices: (then: (services: object[]) => void) => device.answer(then, device.hasWeixin ? [weixin] : []) }
}
