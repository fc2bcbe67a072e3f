const LONGEST_MS = 300

/** Resolves once what stands on the page now has been drawn. A page in the background is not drawn. */
export const drawn = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve))
    setTimeout(resolve, LONGEST_MS)
  })
