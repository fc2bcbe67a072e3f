import type { GetManualChunk } from 'rollup'
import type { Plugin } from 'vite'

const page = /\/src\/pages\/workList\/index\.vue$/

let needed: Set<string> | undefined

/** All that the first page needs in two files, packages and own code: many small ones would load late. */
export const chunkOf: GetManualChunk = (id, { getModuleIds, getModuleInfo }) => {
  if (!needed) {
    needed = new Set()
    const add = (module: string) => {
      if (needed!.has(module)) return
      needed!.add(module)
      getModuleInfo(module)?.importedIds.forEach(add)
    }
    add([...getModuleIds()].find((module) => page.test(module))!)
  }
  const isOwn = id.includes('/src/') && !id.includes('/node_modules/')
  // Their styles are one file.
  if (/App\.vue\?.*type=style|\/uni-h5\/.*\.css$/.test(id)) return 'board'
  if (needed.has(id)) return isOwn ? 'board' : 'framework'
  return /node_modules\/(@dcloudio|@vue|vue|vue-router|pinia)\//.test(id) ? 'framework' : undefined
}

/**
 * Lets the browser compile all functions of these files beside the page while they load.
 * Left to itself it compiles each one when it is first called, which holds up the first screen.
 */
export const compileAhead = (): Plugin => ({
  name: 'compile-ahead',
  apply: () => process.env.UNI_PLATFORM === 'h5',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk' && (file.isEntry || /^(framework|board)$/.test(file.name))) {
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
        }
      }
    },
  },
})
