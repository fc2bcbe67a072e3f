import { fileNameOf } from '@/utils/fileNames'
import { jpegCopy } from './jpegCopy'
import type { PickedFile } from './pictures'

const FOLDER = '_doc/uniapp_temp_pictures'

/** The same picture as others can show it, too. */
export const asJpeg = ({ path }: PickedFile): Promise<PickedFile> =>
  jpegCopy({ src: path, dst: `${FOLDER}/${Date.now()}_${fileNameOf(path)}.jpg`, quality: 90 })
