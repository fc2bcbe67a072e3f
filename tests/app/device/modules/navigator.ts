/** Height of the system's bar at the top, which pages lie under. */
export const statusBar = 24

export const safeArea = { top: statusBar, bottom: 0, left: 0, right: 0, deviceBottom: 0 }

export const navigator = () => ({
  isImmersedStatusbar: () => true,
  getStatusbarHeight: () => statusBar,
  getSafeAreaInsets: () => safeArea,
  getStatusBarStyle: () => 'dark',
  setStatusBarStyle: () => {},
  getUIStyle: () => 'light',
  getOrientation: () => 0,
  closeSplashscreen: () => {},
})
