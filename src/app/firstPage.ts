const LOOK_MS = 500

/** At once, or when the start has opened its first page. */
export function afterFirstPage(then: () => void) {
  if (getCurrentPages().length) then()
  else setTimeout(() => afterFirstPage(then), LOOK_MS)
}
