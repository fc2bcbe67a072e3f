import { fileNameOf } from '@/utils/fileNames'
import type { PickedFile } from './pictures'

const FOLDER = '_doc/uniapp_temp_pictures'

/** The same picture as others can show it, too. */
export function asJpeg({ path }: PickedFile): Promise<PickedFile> {
  const copy = `${FOLDER}/${Date.now()}_${fileNameOf(path)}.jpg`
  const options = { src: path, dst: copy, format: 'jpg', quality: 90 } as const
  return new Promise((resolve, reject) =>
    plus.zip.compressImage(options, ({ size }: { size: number }) => resolve({ path: copy, size }), reject),
  )
}
