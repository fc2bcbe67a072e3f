import type { GetManualChunk } from 'rollup'

const page = /\/src\/pages\/workList\/index\.vue$/

let needed: Set<string> | undefined

/** The framework in one file, and all that the first page needs in another: many small ones load late. */
export const chunkOf: GetManualChunk = (id, { getModuleIds, getModuleInfo }) => {
  if (/node_modules\/(@dcloudio|@vue|vue|vue-router|pinia)\//.test(id)) return 'framework'
  if (!needed) {
    needed = new Set()
    const add = (module: string) => {
      if (needed!.has(module)) return
      needed!.add(module)
      getModuleInfo(module)?.importedIds.forEach(add)
    }
    add([...getModuleIds()].find((module) => page.test(module))!)
  }
  return needed.has(id) ? 'board' : undefined
}
