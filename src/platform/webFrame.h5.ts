import { fullAddress } from './address'

/** Members' files may lie where the app does: what they hold runs in a frame that can't read the login there. */
export const wallsOf = (address: string) =>
  new URL(fullAddress(address)).origin === location.origin ? { sandbox: 'allow-scripts allow-forms allow-popups allow-modals' } : {}
