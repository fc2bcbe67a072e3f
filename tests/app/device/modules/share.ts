import { statSync } from 'node:fs'
import type { Device, Failed } from '../device'

interface Card {
  type: 'web' | 'image' | 'miniProgram'
  title?: string
  content?: string
  thumbs?: string[]
}

/** Bytes of the picture beside a link. */
const heaviest = 32_000

const isTooLong = ({ title = '', content = '' }: Card) => Buffer.byteLength(title) > 512 || Buffer.byteLength(content) > 1024

/** WeChat, if it is installed: it takes cards and opens mini-programs. It tells nobody whether a card was sent on. */
export function share(device: Device) {
  /** A photo of the size that a drawing says weighs about this much. */
  function weigh(picture: string) {
    const { width, height } = device.files.sizeOf(picture)
    return width ? width * height * 0.15 : statSync(device.files.locate(picture)).size
  }

  const isTooHeavy = ({ type, thumbs: [picture] = [] }: Card) =>
    type === 'web' && (!picture || picture.startsWith('http') || weigh(picture) > heaviest)

  const weixin = {
    id: 'weixin',
    authenticated: true,
    nativeClient: device.hasWeixin,
    send(card: Card, then: () => void, failed: Failed) {
      if (isTooHeavy(card) || isTooLong(card)) return device.answer(failed, { code: -3, message: '发送失败' })
      if (!device.user.turnsBackFrom('weixin')) device.handOver('weixin', card)
      device.answer(then)
    },
    launchMiniProgram: (program: object) => device.handOver('weixin', program),
  }
  return { getServices: (then: (services: object[]) => void) => device.answer(then, [weixin]) }
}
