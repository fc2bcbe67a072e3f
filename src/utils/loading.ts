import { shallowRef } from 'vue'
import { hostOnTop } from './hosts'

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
  loading.value = undefined
  if (!bySystem) return
  bySystem = false
  uni.hideLoading()
}

/** Keeps the overlay up until `work` has ended, however it ends. */
export async function withLoading<T>(title: string, work: () => Promise<T>): Promise<T> {
  held++
  showLoading(title)
  try {
    return await work()
  } finally {
    held--
    hideLoading()
  }
}
