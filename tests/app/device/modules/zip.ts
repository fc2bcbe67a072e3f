import { readFileSync } from 'node:fs'
import type { Device } from '../device'
import { drawnSize } from '../files'

interface Options {
  src: string
  dst: string
  width?: string
  height?: string
}

/** Makes pictures of another kind, or smaller: one side is given, the other follows. */
export function zip(device: Device) {
  const { files } = device

  function drawn({ src, width, height }: Options) {
    const picture = readFileSync(files.locate(src))
    if (!width && !height) return picture
    const old = files.sizeOf(src)
    const scale = width ? parseInt(width) / old.width : parseInt(height!) / old.height
    const [newWidth, newHeight] = [old.width, old.height].map((side) => Math.round(side * scale))
    return Buffer.from(picture.toString().replace(drawnSize, `width="${newWidth}" height="${newHeight}"`))
  }

  return {
    compressImage(options: Options, then: (made: object) => void) {
      const picture = drawn(options)
      files.write(options.dst, picture)
      device.answer(then, { target: options.dst, size: picture.length })
    },
  }
}
