/** The browser build hands a page its query decoded. */
export const readQueryText = (text: string) => text

/**
 * It decodes twice, since it also encodes twice when the app opens a page. An address from outside was encoded once;
 * the history knows nothing of it yet.
 */
function encodeOutsideAddress() {
  const [page, query] = location.hash.split(/\?(.*)/)
  if (history.state || !query) return
  const twice = query.replace(/\+/g, '%20').replace(/=[^&]*/g, (text) => `=${encodeURIComponent(text.slice(1))}`)
  history.replaceState(null, '', `${page}?${twice}`)
}

/** The one that starts the app, and those that are typed or pasted while it runs: before the router hears of them. */
export function readOutsideAddresses() {
  encodeOutsideAddress()
  window.addEventListener('popstate', encodeOutsideAddress)
}
