import { onHide, onShow } from '@dcloudio/uni-app'
import { inject, provide, ref, type InjectionKey, type Ref } from 'vue'

const key: InjectionKey<Ref<boolean>> = Symbol('inSight')

/** Notes whether the page is in sight, for the parts of it that come late. */
export function noteSight() {
  const isInSight = ref(true)
  onShow(() => (isInSight.value = true))
  onHide(() => (isInSight.value = false))
  provide(key, isInSight)
  return isInSight
}

/** Whether the page around is in sight: neither below another one nor in the background. */
export const useInSight = () => inject(key)!
