import type { ComponentInternalInstance } from 'vue'

const waiting = new Map<Element, () => void>()
let observer: IntersectionObserver | undefined

function forget(element: Element) {
  waiting.delete(element)
  observer?.unobserve(element)
}

function look(entries: IntersectionObserverEntry[]) {
  for (const { isIntersecting, target } of entries) {
    if (!isIntersecting) continue
    const act = waiting.get(target)
    forget(target)
    act?.()
  }
}

/** One observer for all: lists have hundreds of pictures. */
export function whenSeen(instance: ComponentInternalInstance, _selector: string, act: () => void) {
  const element = instance.proxy!.$el as Element
  observer ??= new IntersectionObserver(look, { rootMargin: '600px 0px' })
  waiting.set(element, act)
  observer.observe(element)
  return () => forget(element)
}
