import { topPage } from './hosts'

/** Sheets, dialogs and menus over the pages, the newest last. */
export const layers: { page: unknown }[] = []

export const layerOnTop = () => layers.filter(({ page }) => page === topPage()).pop()

/** Something lies over the page: the phone's back key is not for the page itself, and the user can't read it all. */
export const isCovered = () => Boolean(layerOnTop())
