let held = 0
let shown = false

/** Opens the overlay until `hideLoading`; the end of any request calls that too. */
export function showLoading(title = '加载中') {
  shown = true
  uni.showLoading({ title, mask: true })
}

/** Ends the overlay, unless `withLoading` still holds it. */
export function hideLoading() {
  if (held > 0 || !shown) return
  shown = false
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
