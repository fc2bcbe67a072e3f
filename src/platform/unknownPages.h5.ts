import type { App } from 'vue'
import type { Router } from 'vue-router'

/** An address that names no page: a start goes to the first page, a running app stays where it is. */
export function refuseUnknownPages(app: App) {
  const router = app.config.globalProperties.$router as unknown as Router
  router.beforeEach((to, from) => to.matched.length > 0 || (from.matched.length > 0 ? false : '/'))
}
