import type { ComponentPublicInstance } from 'vue'

/** Where an element of a component stands on the screen, in px; nothing when it isn't drawn. */
export const placeOf = (host: ComponentPublicInstance | null, selector: string) =>
  new Promise<Required<Pick<UniApp.NodeInfo, 'left' | 'top' | 'width' | 'height'>> | undefined>((resolve) => {
    uni
      .createSelectorQuery()
      .in(host)
      .select(selector)
      .boundingClientRect((found) => {
        const { left = 0, top = 0, width = 0, height = 0 } = (found as UniApp.NodeInfo | null) ?? {}
        resolve(width ? { left, top, width, height } : undefined)
      })
      .exec()
  })
