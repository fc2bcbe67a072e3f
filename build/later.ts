import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const read = (path: string) => readFileSync(fileURLToPath(new URL(`../node_modules/${path}`, import.meta.url)), 'utf8')

function mend(code: string, find: RegExp, mended: string) {
  if (!find.test(code)) throw new Error(`A package has changed: ${find} is not in it`)
  return code.replace(find, mended)
}

const scripts = {
  /** It would leave the member's chats on the phone in plain text. What it keeps of its error messages may stay. */
  chat: () =>
    mend(read('@tencentcloud/chat/index.js'), /key:"setItem",value:function\((\w+),\w+\)\{/, '$&if($1!=="tim_error_assistance")return;'),
  chatUploads: () => read('tim-upload-plugin/index.js'),
  /** It tries out a decoder that phones lack; to note where that throws, the engine reads all of the app's script anew. */
  fflate: () => mend(read('fflate/umd/index.js'), /try\{(\w+)\.decode/, 'if($1)$&'),
}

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
      ([name, code]) => `export const ${name} = /*#__PURE__*/ once(function (module, exports) {${code()}\n})`,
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
