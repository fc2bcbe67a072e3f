import { getCurrentInstance, inject, onBeforeUnmount, onMounted, provide, type InjectionKey } from 'vue'

/** Tells whether an element of the list is within reach of the view, and how high it is in px. */
type Listener = (isNear: boolean, height: number) => void
type Watch = (id: string, listener: Listener) => () => void

const key: InjectionKey<Watch> = Symbol('nearness')

/** The part of the framework's scroll-view that scrolls. */
const SCROLLER = '.uni-scroll-view .uni-scroll-view'
const REACH_PX = 1500

/** Lets the elements inside a scroll-view, the component's root, know when the view comes near. */
export function offerNearness(): Watch {
  const list = getCurrentInstance()!.proxy!
  const observe: Watch = (id, listener) => {
    const observer = uni.createIntersectionObserver(list)
    observer
      .relativeTo(SCROLLER, { top: REACH_PX, bottom: REACH_PX })
      .observe(`#${id}`, ({ intersectionRatio, boundingClientRect: { left, right, top, bottom } }) => {
        // Under another page nothing has a size, and everything stays as it is.
        if (right > left) listener(intersectionRatio > 0, bottom - top)
      })
    return () => observer.disconnect()
  }
  provide(key, observe)
  return observe
}

/** Follows an element from its mounting on; `look` asks anew at once. */
export function followNearness(id: string, listener: Listener) {
  const observe = inject(key)!
  let stop = () => {}
  const look = () => {
    stop()
    stop = observe(id, listener)
  }
  onMounted(look)
  onBeforeUnmount(() => stop())
  return { look }
}
