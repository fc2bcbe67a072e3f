import type { Plugin } from 'vite'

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
        if (file.type === 'chunk' && /^(framework|board|index)$/.test(file.name)) {
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
        }
      }
    },
  },
})
