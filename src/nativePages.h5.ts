/** A browser draws all pages alike. */
export const nativePages = {}
