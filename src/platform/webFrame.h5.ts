const apart = { sandbox: 'allow-scripts allow-forms allow-popups allow-modals' }
const isHere = (address: string) => new URL(address).origin === location.origin

/**
 * Members' files may lie where the app does, and any page may lead on to one: it runs in a frame that can't read the
 * login there. Services that the platform names keep their own storage, which they need.
 */
export const wallsOf = (address: string, isTrusted: boolean) => (isTrusted && !isHere(address) ? {} : apart)
