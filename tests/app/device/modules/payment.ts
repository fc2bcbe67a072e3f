import type { Device, Failed } from '../device'

/** The payment apps on the phone. Alipay takes those who don't have it to a page of the web. */
export const payment = (device: Device) => ({
  getChannels: (then: (channels: object[]) => void) =>
    device.answer(then, [
      { id: 'wxpay', serviceReady: device.hasWeixin },
      { id: 'alipay', serviceReady: true },
    ]),
  request({ id }: { id: string }, order: unknown, then: (paid: object) => void, failed: Failed) {
    const isWeixin = id === 'wxpay'
    if (isWeixin && !device.hasWeixin) return device.answer(failed, { code: -8, message: '客户端未安装' })
    if (isWeixin && device.user.turnsBackFrom('weixin'))
      return device.answer(failed, { code: -100, message: '[payment微信:-2]User canceled' })
    device.handOver(id, order)
    device.answer(then, {})
  },
})
