import { readFileSync } from 'node:fs'
import type { Device } from '../device'
import { drawnSize } from '../files'

interface Options {
  src: string
  dst: string
  width?: string
  height?: string
}

/** Makes pictures smaller: one side is given, the other follows. */
export const zip = (device: Device) => ({
  compressImage({ src, dst, width, height }: Options, then: (made: object) => void) {
    const { files } = device
    const old = files.sizeOf(src)
    const scale = width ? parseInt(width) / old.width : parseInt(height!) / old.height
    const [newWidth, newHeight] = [old.width, old.height].map((side) => Math.round(side * scale))
    const drawing = readFileSync(files.locate(src), 'utf8').replace(drawnSize, `width="${newWidth}" height="${newHeight}"`)
    files.write(dst, Buffer.from(drawing))
    device.answer(then, { target: dst })
  },
})
