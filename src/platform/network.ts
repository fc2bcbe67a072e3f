export async function hasNetwork() {
  const { networkType } = await uni.getNetworkType()
  return networkType !== 'none'
}

export const onNetworkChange = (listener: (isThere: boolean) => void) =>
  uni.onNetworkStatusChange(({ isConnected }) => listener(isConnected))
