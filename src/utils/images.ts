import { config } from '@/config'

/** A picture of the image store by its path there; a whole address stays as it is. */
export const imageUrl = (path: string) => (/^(https?:|data:|blob:|file:|_doc|\/)/.test(path) ? path : config.IMAGE_URL + path)

/** The style that puts a picture behind an element's content. */
export const pictureBehind = (path: string) => ({
  backgroundImage: `url("${imageUrl(path).replace(/["\\\n]/g, encodeURIComponent)}")`,
})

/** Stands in place of a portrait. A name may begin with an emoji. */
export const initialOf = (name?: string | null) => [...(name ?? '')][0] ?? '工'
