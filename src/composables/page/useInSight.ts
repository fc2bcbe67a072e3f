import { onHide, onShow } from '@dcloudio/uni-app'
import { inject, provide, ref, type InjectionKey, type Ref } from 'vue'

const key: InjectionKey<Ref<boolean>> = Symbol('inSight')

/** Whether the page that is being set up is in sight: neither below another one nor in the background. */
export function followSight() {
  const isInSight = ref(true)
  onShow(() => (isInSight.value = true))
  onHide(() => (isInSight.value = false))
  return isInSight
}

/** The same, also for the parts of the page that come late. */
export function noteSight() {
  const isInSight = followSight()
  provide(key, isInSight)
  return isInSight
}

/** Whether the page around is in sight. */
export const useInSight = () => inject(key)!
