import type { Route } from '@/navigation/routes'

export type CallForm = 'get' | 'post' | 'call'
export type Method = 'GET' | 'POST'

/** An endpoint whose fields nobody has described yet. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Loose = any

/**
 * One line of an endpoint table. `form` is how callers write the call
 * (`api.work.jobList.get(query)` or `api.work.jobList(query)`), `method` what is sent.
 */
export interface Endpoint<Form extends CallForm = CallForm, Query = Loose, Result = Loose> {
  readonly form: Form
  readonly method: Method
  readonly path: string
  /** It adds up: sent twice it has been done twice. */
  readonly adds?: Adding
  /** Carries the types; never set. */
  readonly types?: { query: Query; result: Result }
}

/** What the ledger says of a call that adds up. */
export interface Adding<Query = Loose> {
  /** What the user calls it. */
  what: string
  /** The field that names what it is for, where that isn't `id`. Without one nobody does two of them at a time. */
  of?: keyof Query & string
  /** The field with the money. */
  sum?: keyof Query & string
  /** The page that shows whether it was done, with its query. */
  at?: Route | ((sent: Query) => [Route, object])
  /** The list of the same table that holds what was sent. */
  found?: Listed<Query>
}

interface Listed<Query> {
  in: string
  query?: () => object
  /** Its fields that go by other names than in the call. */
  as?: { [Field in keyof Query & string]?: string }
}

/** Marks a row whose calls add up, so that nothing is done twice when an answer gets lost. */
export const addsUp = <Row extends Endpoint>(
  row: Row,
  what: string,
  more: Omit<Adding<Row extends Endpoint<CallForm, infer Query> ? Query : never>, 'what'> = {},
): Row & { readonly adds: Adding } => ({ ...row, adds: { what, ...more } })

function row<Form extends CallForm>(form: Form) {
  return <Query = Loose, Result = Loose>(method: Method, path: string): Endpoint<Form, Query, Result> => ({
    form,
    method,
    path,
  })
}

export const get = row('get')
export const post = row('post')
export const call = row('call')

/** Body of every answer of the platform. */
export interface ApiResponse<Result = Loose> {
  code: number
  message: string
  /** Servers leave out whatever there is nothing of. */
  result: Result | null
}

/** A page of a list, with the count of all its entries. */
export interface Paged<Row> {
  data: Row[]
  total: number
  last_page?: number
}
