import { isImageUrl } from '@/utils/fileNames'
import { asJpeg } from './jpeg'
import { attempt, type Outcome } from './outcome'
import { offerSettings } from './permission'
import { pickCount } from './pickCount'

/** A file as a chooser gives it; in browsers it is a `File`. */
export interface PickedFile {
  path: string
  name?: string
  size?: number
}

/** An iPhone's photos may have a format that others can't show. */
const asShown = (file: PickedFile) => (isImageUrl(file.name ?? file.path) ? file : asJpeg(file).catch(() => file))

export const pickPictures = (
  source: 'camera' | 'album',
  count: number,
  sizeType = ['original', 'compressed'],
): Promise<Outcome<PickedFile[]>> =>
  attempt(async () => {
    const { tempFiles } = await uni.chooseImage({ count: pickCount(count), sizeType, sourceType: [source] })
    return Promise.all((tempFiles as PickedFile[]).map(asShown))
  })

/** One video, from the camera or the album; the phone asks which. */
export async function pickVideo(seconds: number): Promise<Outcome<PickedFile>> {
  const picked = await attempt(async () => ({ path: (await uni.chooseVideo({ maxDuration: seconds, compressed: true })).tempFilePath }))
  if (picked.state === 'refused') await offerSettings()
  return picked
}
