import { config } from '@/config'
import { fullAddress } from '@/platform/address'

/** Only in development do the app's own servers answer without encryption. */
const openServer = /^http:\/\/[^/]+\//.exec(fullAddress(config.BASE_URL))?.[0]

/** Nobody on the way can read or change what comes from there. */
export const isSecure = (address: string) => /^https:\/\//i.test(address) || Boolean(openServer && address.startsWith(openServer))
