export { hideScreen } from '@/uni_modules/private-screen'

export const lockPortrait = () => plus.screen.lockOrientation('portrait-primary')

/** The number on the app's icon; 0 removes it. */
export const setBadge = (count: number) => plus.runtime.setBadgeNumber(count)
