import { shallowRef } from 'vue'
import { afterFirstScreen } from '@/app/firstScreen'
import { requireLogin } from '@/app/session'
import { loadRewards } from './lateRewards'
import type { Rewards } from './rewards'

/** The board's rewards from the first offer on. */
export function useRewards() {
  const rewards = shallowRef<Rewards>()

  async function ready() {
    const loaded = rewards.value ?? (await loadRewards())
    return (rewards.value ??= loaded)
  }

  return {
    rewards,
    async offerRewards() {
      await afterFirstScreen()
      return (await ready()).greet()
    },
    async earn() {
      if (requireLogin()) (await ready()).earn()
    },
  }
}
