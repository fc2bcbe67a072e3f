import type { Plugin } from 'vite'

const isBrowser = process.env.UNI_PLATFORM === 'h5'

/**
 * An engine reads each function twice, for its end and when it is first called, unless it is told that the call comes at
 * once. In the browser these files are then compiled beside the page while they load; in the app all of its script is one
 * function.
 */
export const compileAhead = (): Plugin => ({
  name: 'compile-ahead',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type !== 'chunk') continue
        if (isBrowser && /^(framework|board|index)$/.test(file.name)) file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
        if (file.fileName === 'app-service.js') file.code = file.code.replace(/,(?=function\(\w*\)\{"use strict";)/, ',!')
      }
    },
  },
})
