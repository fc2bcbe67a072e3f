import { attempt, type Outcome } from './outcome'
import { offerSettings } from './permission'
import { pickCount } from './pickCount'

/** A file as a chooser gives it; in browsers it is a `File`. */
export interface PickedFile {
  path: string
  name?: string
}

export const pickPictures = (
  source: 'camera' | 'album',
  count: number,
  sizeType = ['original', 'compressed'],
): Promise<Outcome<PickedFile[]>> =>
  attempt(async () => {
    const { tempFiles } = await uni.chooseImage({ count: pickCount(count), sizeType, sourceType: [source] })
    return tempFiles as PickedFile[]
  })

/** One video, from the camera or the album; the phone asks which. */
export async function pickVideo(seconds: number): Promise<Outcome<PickedFile>> {
  const picked = await attempt(async () => ({ path: (await uni.chooseVideo({ maxDuration: seconds, compressed: true })).tempFilePath }))
  if (picked.state === 'refused') await offerSettings()
  return picked
}
