import { openFeed } from './pages_d/short_video/native/openFeed'

/**
 * What the pages that a phone draws itself get of the app, in `getApp().globalData`: each is a script of its own, with
 * none of the app's modules in it.
 */
export const nativePages = { openVideos: openFeed }
export type NativePages = typeof nativePages
