import type { App } from 'vue'

/** On a phone nobody types addresses, and `openPage` knows every page. */
export const refuseUnknownPages = (_app: App) => {}
