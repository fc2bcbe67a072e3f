export const hasNetwork = async () => navigator.onLine

export function onNetworkChange(listener: (isThere: boolean) => void) {
  addEventListener('online', () => listener(true))
  addEventListener('offline', () => listener(false))
}
