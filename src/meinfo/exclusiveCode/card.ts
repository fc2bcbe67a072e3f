import type { Drawing } from '@/components/poster/drawing'

export const CARD = { width: 630, height: 974 }
/** Measures are those of a card 244 wide. */
const SCALE = CARD.width / 244
const LINE = 15

interface Content {
  avatar: string
  name: string
  purpose: string
  /** Picture of the QR code. */
  code: string
}

const at = (x: number, y: number, width = 0, height = width) => ({
  x: x * SCALE,
  y: y * SCALE,
  width: width * SCALE,
  height: height * SCALE,
})

const written = (text: string, y: number, size: number, bold = false): Drawing => {
  const { x, y: top } = at(90, y)
  return { text, x, y: top, size: size * SCALE, colour: '#ffffff', bold }
}

export function cardDrawings({ avatar, name, purpose, code }: Content): Drawing[] {
  const letters = [...purpose]
  return [
    { picture: 'wechat/images/me/exclusive/card.png', x: 0, y: 0, ...CARD },
    { picture: avatar, ...at(38, 40, 46) },
    written(name, 40, 12, true),
    written(letters.slice(0, LINE).join(''), 60, 8),
    written(letters.slice(LINE).join(''), 72, 8),
    { picture: code, ...at(74, 225, 96) },
  ]
}
