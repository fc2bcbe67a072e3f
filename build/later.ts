import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const scripts = {
  chat: '@tencentcloud/chat/index.js',
  chatUploads: 'tim-upload-plugin/index.js',
  fflate: 'fflate/umd/index.js',
}

/** It tries out a decoder that phones lack; to note where that throws, the engine reads all of the app's script anew. */
const withoutThrow = (code: string) => code.replace(/try\{(\w+)\.decode/, 'if($1)$&')

const read = (path: string) => withoutThrow(readFileSync(fileURLToPath(new URL(`../node_modules/${path}`, import.meta.url)), 'utf8'))

const NAME = 'virtual:later'
const ID = `\0${NAME}`

/**
 * Packages that take their time to begin. The app build can't load a script later, but run it later: each of these is a
 * function that does so when it is first called, and gives what the package exports.
 */
export const later = (): Plugin => ({
  name: 'later',
  resolveId: (source) => (source === NAME ? ID : undefined),
  load(id) {
    if (id !== ID) return
    const functions = Object.entries(scripts).map(
      ([name, path]) => `export const ${name} = /*#__PURE__*/ once(function (module, exports) {${read(path)}\n})`,
    )
    return `function once(run) {
  let module
  return () => {
    if (!module) run.call({}, (module = { exports: {} }), module.exports)
    return module.exports
  }
}
${functions.join('\n')}`
  },
})
