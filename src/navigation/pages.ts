import window from '@/window.json'
import { isPage, type Route } from './routes'

/** The job board: where every way back ends. */
export const HOME = 'pages/workList/index' satisfies Route

const tabs = new Set(window.tabBar.list.map((tab) => tab.pagePath))

/** "/login/login/login?a=1" → "login/login/login" */
export const routeOf = (address: string) => address.trim().replace(/^\/+/, '').split(/[?#]/)[0]!
export const routeExists = (address: string): boolean => isPage(routeOf(address))
export const isTabPage = (address: string) => tabs.has(routeOf(address))

/** Pages of the mall have its login, and the colours of its operator. */
export const isOfMall = (route: string) => /^pages_[cd]\//.test(route)

/** The page that an address names, when the app has it. */
export const pageOf = (address: string) => (routeExists(address) ? (routeOf(address) as Route) : undefined)
