import EarnPopup from '@/components/rewards/EarnPopup.vue'
import { startRewards } from './rewards'

/** The board's rewards, whose code a browser loads once the board is there. */
export { EarnPopup }
export const loadRewards = async () => startRewards()
