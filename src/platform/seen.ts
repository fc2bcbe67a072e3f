import type { ComponentInternalInstance } from 'vue'

const NEAR_PX = 600

/** Calls back once when the component comes near the visible part of the page; gives what stops that. */
export function whenSeen(instance: ComponentInternalInstance, selector: string, act: () => void) {
  const observer = uni.createIntersectionObserver(instance.proxy!)
  observer.relativeToViewport({ top: NEAR_PX, bottom: NEAR_PX }).observe(selector, ({ intersectionRatio }) => {
    if (!intersectionRatio) return
    observer.disconnect()
    act()
  })
  return () => observer.disconnect()
}
