import type { Device } from '../device'

/** WeChat, if it is installed: it takes cards and opens mini-programs. It tells nobody whether a card was sent on. */
export function share(device: Device) {
  const weixin = {
    id: 'weixin',
    authenticated: true,
    nativeClient: device.hasWeixin,
    send(card: object, then: () => void) {
      if (!device.user.turnsBackFrom('weixin')) device.handOver('weixin', card)
      device.answer(then)
    },
    launchMiniProgram: (program: object) => device.handOver('weixin', program),
  }
  return { getServices: (then: (services: object[]) => void) => device.answer(then, [weixin]) }
}
