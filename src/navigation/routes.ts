type Query = Record<string, unknown>

/**
 * The query of every page, by its route. Each feature declares its own in its `routes.ts`, and `src/features.ts`
 * puts them together. `openPage` and `usePageQuery` go by this table.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Routes {}

/** Records that must not stand in an address: the opened page takes them with `takePageData`. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface PageData {}

interface Look {
  /** Off where the page asks before it drops input: the gesture can't be held up. */
  disableSwipeBack?: true
  /** The system draws the bar. */
  navigationStyle?: 'default'
  navigationBarTitleText?: string
  navigationBarTextStyle?: 'white'
  backgroundColor?: 'transparent'
  h5?: { disableScroll?: false }
  'app-plus'?: { disableScroll?: true; background?: 'transparent'; animationType?: 'fade-in'; popGesture?: 'none' }
}
export const holdsBack: Look = { disableSwipeBack: true }
export const systemBar: Look = { navigationStyle: 'default' }
/** For pages that begin with a deep colour. */
export const whiteClock: Look = { navigationBarTextStyle: 'white' }
/** For pages that the phone draws itself, with a list of their own. A browser would hold up every finger. */
export const stands: Look = { 'app-plus': { disableScroll: true }, h5: { disableScroll: false } }
/** The page below stays in sight, as under a sheet. */
export const seeThrough: Look = {
  backgroundColor: 'transparent',
  'app-plus': { background: 'transparent', animationType: 'fade-in', popGesture: 'none' },
}

// Links name pages: it holds no names but theirs.
const queries: Record<string, Query> = Object.create(null)
const looks: Record<string, Look> = {}

/**
 * Adds the pages of a feature, in the order in which the app lists them. The defaults say what each value of a
 * query is: a number, a text, a flag or a record.
 */
export function pages<Table extends Record<string, Query>>(table: Table, styles: { [Page in keyof Table]?: Look } = {}) {
  Object.assign(queries, table)
  Object.assign(looks, styles)
}

export const defaultsOf = (page: string): Query => queries[page] ?? {}
export const isPage = (route: string) => route in queries

/** As the framework's list of pages has them. */
export const listPages = () => Object.keys(queries).map((path) => ({ path, style: looks[path] }))

export type Route = keyof Routes
