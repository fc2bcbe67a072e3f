import type { Device } from '../device'

/** What the system lays over pages: its bar at the top, and at the bottom of an iPhone the line that leads home. */
export const systemBars = { Android: { top: 24, bottom: 0 }, iOS: { top: 47, bottom: 34 } }

export const navigator = ({ screen, bars }: Device) => ({
  isImmersedStatusbar: () => true,
  getStatusbarHeight: () => bars.top,
  getSafeAreaInsets: () => ({ ...bars, left: 0, right: 0, deviceBottom: bars.bottom }),
  getStatusBarStyle: () => 'dark',
  setStatusBarStyle: (style: 'light' | 'dark') => void screen.draw(paintClock, style),
  getUIStyle: () => 'light',
  getOrientation: () => 0,
  closeSplashscreen: () => {},
})

function paintClock(style: 'light' | 'dark') {
  document.querySelector('time')!.style.color = style === 'light' ? 'white' : 'black'
}
