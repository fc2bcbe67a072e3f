import { config } from '@/config'

/** A picture of the image store by its path there; a whole address stays as it is. */
export const imageUrl = (path: string) =>
  /^(https?:|data:|blob:|file:|_doc|\/)/.test(path) ? path : config.IMAGE_URL + path
