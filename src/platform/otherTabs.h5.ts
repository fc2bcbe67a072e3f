const SETTLE_MS = 1000

/** Another tab of the browser shares the storage: when its member changes there, this page starts anew with them. */
export function followOtherTabs(memberKey: string) {
  let mine = localStorage.getItem(memberKey)
  let settling: ReturnType<typeof setTimeout>
  addEventListener('storage', ({ key }) => {
    if (key !== memberKey && key !== null) return
    clearTimeout(settling)
    // A new login first forgets the member before.
    settling = setTimeout(() => {
      const now = localStorage.getItem(memberKey)
      if (now !== mine) location.reload()
      mine = now
    }, SETTLE_MS)
  })
}
