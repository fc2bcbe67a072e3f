import { getCurrentInstance, type ComponentInternalInstance } from 'vue'

/** Pages that draw the app's own dialogs and loading signs; on others the system's stand in. */
const hosts = new Set<unknown>()

export const topPage = (): unknown => getCurrentPages().at(-1)

/** The page around the component that is being set up. Another one may have opened above it by now. */
export function ownPage(): unknown {
  // In browsers all pages have the same root.
  const { root, $pageInstance = root } = getCurrentInstance() as ComponentInternalInstance & { $pageInstance?: ComponentInternalInstance }
  return $pageInstance.proxy
}

/** The page on top, when it can draw for itself. */
export const hostOnTop = () => {
  const page = topPage()
  return hosts.has(page) ? page : undefined
}

/** Makes the page a host; gives what ends that. */
export function becomeHost(page: unknown) {
  hosts.add(page)
  return () => void hosts.delete(page)
}
