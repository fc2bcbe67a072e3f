import type { Device, Failed } from '../device'

/** Services that vouch for the user. This phone has no SIM card, so no carrier does. */
export const oauth = (device: Device) => ({
  getServices: (then: (services: object[]) => void) =>
    device.answer(then, [
      {
        id: 'univerify',
        preLogin: (_then: unknown, failed: Failed) => device.answer(failed, { code: 30005, message: '未检测到SIM卡' }),
        closeAuthView: () => {},
      },
    ]),
})
