import type { GetManualChunk, ManualChunkMeta } from 'rollup'

type Plan = (id: string) => string | undefined

const isOwn = (id: string) => id.includes('/src/') && !id.includes('/node_modules/')
const packageOf = (id: string) => /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(id)?.[1]

const featureOf = (page: string) => /\/src\/(pages_d\/\w+|\w+)\//.exec(page)![1]!.replace('/', '-')
const isOfMall = (feature: string) => feature.startsWith('pages_')

function plan({ getModuleIds, getModuleInfo }: ManualChunkMeta): Plan {
  const withImports = (id: string, found = new Set<string>()) => {
    if (found.has(id)) return found
    found.add(id)
    getModuleInfo(id)?.importedIds.forEach((imported) => withImports(imported, found))
    return found
  }
  const ids = [...getModuleIds()]
  const entry = ids.find((id) => getModuleInfo(id)!.isEntry)!
  const routeTable = ids.find((id) => id.endsWith('/pages-json-js'))!
  const [firstPage, ...pages] = getModuleInfo(routeTable)!.dynamicallyImportedIds

  const forStart = withImports(entry)
  const forFirstPage = withImports(firstPage!)
  /** For each module the features of all pages that use it. */
  const users = new Map<string, string[]>()
  for (const page of pages) {
    const feature = featureOf(page)
    for (const id of withImports(page)) users.set(id, [...(users.get(id) ?? []), feature])
  }

  return (id) => {
    const isStyle = /\.s?css$/.test(id)
    if (forFirstPage.has(id)) return isOwn(id) || isStyle ? 'board' : 'framework'
    // All styles of the start are one file.
    if (forStart.has(id)) return isStyle ? 'board' : 'index'

    const features = users.get(id) ?? []
    if (features.length < 2) return
    const late = [...withImports(id)].filter((each) => !forFirstPage.has(each) && !forStart.has(each))
    const packages = new Set(late.map(packageOf).filter(Boolean))
    if (packages.size) return [...packages].join('-')
    if (new Set(features).size === 1) return features[0]
    return features.every(isOfMall) ? 'mall' : 'shared'
  }
}

let chunks: Plan | undefined

/**
 * Many small files would load late, so there are few: those for the start of the app with its first page,
 * one for what several features use, another for those of the mall, one for what several pages of a feature use,
 * and one for each page.
 * What needs a package lies with it in a file of its own, so that other pages don't load it.
 */
export const chunkOf: GetManualChunk = (id, graph) => (chunks ??= plan(graph))(id)
