export async function hasNetwork() {
  const { networkType } = await uni.getNetworkType()
  return networkType !== 'none'
}
