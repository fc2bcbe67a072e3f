import { onShow } from '@dcloudio/uni-app'
import { useBlockLoad } from './useBlockLoad'

/** What a block tells of the buyer: loaded with it, and anew whenever they come back, from a login too. */
export function useBuyersPart(load: () => Promise<unknown>) {
  const run = useBlockLoad(load)
  onShow(() => void run())
  return run
}
