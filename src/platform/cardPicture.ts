import { jpegCopy } from './jpegCopy'
import { attempt } from './outcome'

const LONGEST_SIDE = 200
const COPY = '_doc/uniapp_temp/card.jpg'
const OWN = '/static/logo.png'

/** A picture for a link in WeChat, which takes none above 32 kB; the app's own in place of one that can't be had. */
export async function cardPicture(picture?: string): Promise<string> {
  if (!picture) return OWN
  const made = await attempt(async () => {
    const { path, width, height } = await uni.getImageInfo({ src: picture })
    const side = width > height ? 'width' : 'height'
    const size = `${Math.min(LONGEST_SIDE, Math.max(width, height))}px`
    return (await jpegCopy({ src: path, dst: COPY, overwrite: true, quality: 60, [side]: size })).path
  })
  return made.state === 'done' ? made.value : OWN
}
