import { defineAsyncComponent } from 'vue'

export const EarnPopup = defineAsyncComponent(() => import('@/components/rewards/EarnPopup.vue'))
export const loadRewards = async () => (await import('./rewards')).startRewards()
