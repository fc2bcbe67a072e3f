import { java } from './native'
import { attempt } from './outcome'

export const lockPortrait = () => plus.screen.lockOrientation('portrait-primary')

/** The number on the app's icon; 0 removes it. */
export const setBadge = (count: number) => plus.runtime.setBadgeNumber(count)

/** Android's FLAG_SECURE. */
const SECURE = 8192
let isHidden = false
let cover: PlusNativeObjView | undefined

/** Keeps pictures of the screen, and the one in the system's list of open apps, from showing what is on it. */
export function hideContents(hidden: boolean) {
  if (hidden === isHidden) return
  isHidden = hidden
  if (uni.getSystemInfoSync().platform !== 'ios') {
    attempt(() => java(java(plus.android.runtimeMainActivity(), 'getWindow'), hidden ? 'addFlags' : 'clearFlags', SECURE))
  } else if (hidden) {
    uni.onAppHide(layCover)
    uni.onAppShow(liftCover)
  } else {
    uni.offAppHide(layCover)
    uni.offAppShow(liftCover)
  }
}

/** iOS takes its picture when the app has gone. */
function layCover() {
  const everything = { top: '0px', left: '0px', width: '100%', height: '100%' }
  cover = new plus.nativeObj.View!('cover', everything, [
    { tag: 'rect', id: 'cover', position: everything, rectStyles: { color: '#F5F5F5' } },
  ])
  cover.show()
}

function liftCover() {
  cover?.close()
  cover = undefined
}
