import type { Device } from '../device'

/** Height of the system's bar at the top, which pages lie under. */
export const statusBar = 24

export const safeArea = { top: statusBar, bottom: 0, left: 0, right: 0, deviceBottom: 0 }

export const navigator = ({ screen }: Device) => ({
  isImmersedStatusbar: () => true,
  getStatusbarHeight: () => statusBar,
  getSafeAreaInsets: () => safeArea,
  getStatusBarStyle: () => 'dark',
  setStatusBarStyle: (style: 'light' | 'dark') => void screen.draw(paintClock, style),
  getUIStyle: () => 'light',
  getOrientation: () => 0,
  closeSplashscreen: () => {},
})

function paintClock(style: 'light' | 'dark') {
  document.querySelector('time')!.style.color = style === 'light' ? 'white' : 'black'
}
