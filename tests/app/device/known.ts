/** Tells of what the app asks a module for and nobody has invented yet; else that would look like the app's own failure. */
export const known = <Module extends object>(name: string, module: Module, report: (gap: string) => void): Module =>
  new Proxy(module, {
    get(target, key) {
      if (typeof key === 'string' && !(key in target)) report(`the test phone has no ${name}.${key}`)
      return Reflect.get(target, key)
    },
  })
