import pagesJson from '@/pages.json'

/** The job board: where every way back ends. */
export const HOME = 'pages/workList/index'

const routes = new Set(pagesJson.pages.map((page) => page.path))
const tabs = new Set(pagesJson.tabBar.list.map((tab) => tab.pagePath))

/** "/login/login/login?a=1" → "login/login/login" */
export const routeOf = (address: string) => address.trim().replace(/^\/+/, '').split(/[?#]/)[0]!
export const routeExists = (address: string) => routes.has(routeOf(address))
export const isTabPage = (address: string) => tabs.has(routeOf(address))
