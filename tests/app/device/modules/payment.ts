import type { Device, Failed } from '../device'

/** The payment apps on the phone; whoever may pay does. */
export const payment = (device: Device) => ({
  getChannels: (then: (channels: object[]) => void) => device.answer(then, [{ id: 'wxpay' }, { id: 'alipay' }]),
  request(channel: { id: string }, order: unknown, then: (paid: object) => void, failed: Failed) {
    if (!device.user.allows('payment')) return device.answer(failed, { code: -100, message: 'User cancelled' })
    device.handOver(channel.id, order)
    device.answer(then, {})
  },
})
