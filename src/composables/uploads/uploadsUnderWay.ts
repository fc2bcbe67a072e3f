import { topPage } from '@/screen/hosts'
import { withLoading } from '@/screen/loading'

/** Files on their way to the store, with the page whose form they belong to. */
const underWay = new Map<Promise<boolean>, unknown>()

const uploadsOf = (page: unknown) => [...underWay].filter((entry) => entry[1] === page).map(([stored]) => stored)

/** Makes the forms of the page wait for `work`, which stores a file, or resolves to whether several have arrived. */
export function noteUpload<T>(work: Promise<T>) {
  const stored = work.then(Boolean, () => false)
  underWay.set(stored, topPage())
  stored.finally(() => underWay.delete(stored))
  return work
}

/** Whether the page on top would lose some if it were left now. */
export const isUploading = () => uploadsOf(topPage()).length > 0

/** Waits for those of the page on top, if there are any: resolves to whether its form may go out with all of them. */
export function uploadsUnderWay() {
  const page = topPage()
  const batches = uploadsOf(page)
  if (!batches.length) return
  return withLoading('上传中', async () => {
    const areStored = (await Promise.all(batches)).every(Boolean)
    return areStored && getCurrentPages().some((open) => open === page)
  })
}
