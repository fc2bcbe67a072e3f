import { shallowRef } from 'vue'
import { hostOnTop } from './hosts'
import { restTaps } from './taps'

/** What the page named here waits for. It covers all of the page but the way back. */
export const loading = shallowRef<{ page: unknown; title: string }>()

let held = 0
let bySystem = false

/** Opens the overlay until `hideLoading`; the end of any request calls that too. */
export function showLoading(title = '加载中') {
  const page = hostOnTop()
  if (page) {
    loading.value = { page, title }
    return
  }
  bySystem = true
  uni.showLoading({ title, mask: true })
}

/** Ends the overlay, unless `withLoading` still holds it. */
export function hideLoading() {
  if (held > 0) return
  if (loading.value) restTaps()
  loading.value = undefined
  if (!bySystem) return
  bySystem = false
  uni.hideLoading()
}

const underWay = new Set<Promise<unknown>>()

/** What the user has set off and may have walked away from: resolves when all of it has ended. */
export const workUnderWay = () => (underWay.size ? Promise.allSettled(underWay) : undefined)

let hearFailure = (_error: unknown) => {}
/** `hear` learns why something has failed that the user had set off. */
export const onFailedWork = (hear: typeof hearFailure) => void (hearFailure = hear)

/** Counts `work` as something that pages may have to wait for. */
export function noteWork<T>(work: Promise<T>) {
  const forget = () => void underWay.delete(work)
  underWay.add(work)
  work.then(forget, (error) => {
    forget()
    hearFailure(error)
  })
  return work
}

/** Keeps the overlay up until `work` has ended, however it ends. */
export async function withLoading<T>(title: string, work: () => Promise<T>): Promise<T> {
  held++
  showLoading(title)
  try {
    return await noteWork(work())
  } finally {
    held--
    hideLoading()
  }
}
