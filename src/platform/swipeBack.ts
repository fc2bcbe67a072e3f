interface AppPage {
  $getAppWebview?(): PlusWebviewWebviewObject
  $page?: { meta?: { popGesture?: 'none' } }
}

/** On iPhones a swipe from the edge closes the page, and nobody is asked. Some pages never let it. */
export function letSwipeBack(page: unknown, isAllowed: boolean) {
  const { $getAppWebview, $page } = (page ?? {}) as AppPage
  $getAppWebview?.().setStyle({ popGesture: isAllowed ? ($page?.meta?.popGesture ?? 'close') : 'none' })
}
