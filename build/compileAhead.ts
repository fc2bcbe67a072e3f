import type { Plugin } from 'vite'

/**
 * An engine reads each function twice, for its end and when it is first called, unless it is told that the call comes at
 * once. In the app all of its script is one function.
 */
export const compileAhead = (): Plugin => ({
  name: 'compile-ahead',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      const app = bundle['app-service.js']
      if (app?.type === 'chunk') app.code = app.code.replace(/,(?=function\(\w*\)\{"use strict";)/, ',!')
    },
  },
})
