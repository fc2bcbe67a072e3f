const QUIET_MS = 1500

/** Resolves once nobody has touched or scrolled the page for a while: long work would be felt there. */
export const untilQuiet = () =>
  new Promise<void>((resolve) => {
    const options = { capture: true, passive: true }
    const signs = ['scroll', 'touchstart', 'keydown']
    let timer: ReturnType<typeof setTimeout>
    const wait = () => {
      clearTimeout(timer)
      timer = setTimeout(finish, QUIET_MS)
    }
    function finish() {
      signs.forEach((sign) => removeEventListener(sign, wait, options))
      resolve()
    }
    signs.forEach((sign) => addEventListener(sign, wait, options))
    wait()
  })
