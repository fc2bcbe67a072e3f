import { topPage } from '@/utils/hosts'
import { withLoading } from '@/utils/loading'

/** Files on their way to the store, with the page whose form they belong to. */
const underWay = new Map<Promise<boolean>, unknown>()

/** Makes the forms of the page wait for some files; `stored` resolves to whether all of them arrived. */
export function noteUpload(stored: Promise<boolean>) {
  underWay.set(stored, topPage())
  stored.finally(() => underWay.delete(stored))
}

/** Waits for those of the page on top, if there are any: resolves to whether its form may go out with all of them. */
export function uploadsUnderWay() {
  const page = topPage()
  const batches = [...underWay].filter((entry) => entry[1] === page).map(([stored]) => stored)
  if (!batches.length) return
  return withLoading('上传中', async () => {
    const areStored = (await Promise.all(batches)).every(Boolean)
    return areStored && getCurrentPages().some((open) => open === page)
  })
}
