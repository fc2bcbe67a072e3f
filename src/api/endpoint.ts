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
  readonly adds?: Adding
  /** Changes what is there: sent twice it has been done once. */
  readonly changes?: true
  /** Carries the types; never set. */
  readonly types?: { query: Query; result: Result }
}

/** Of a call that adds up: sent twice it has been done twice. */
export interface Adding<Query = Loose> {
  /** The page that shows whether it was done, with its query; none where the page that sends shows it, false where none does. */
  at?: Route | ((sent: Query) => [Route, object]) | false
  /** What changes a record that is there can be sent again. */
  unless?: (sent: Query) => unknown
  /** Where the app finds it by itself. */
  found?: Finding<Query>
}

/** A list of the same table that holds what was sent: a row with these fields, each with its name in the call. */
interface Finding<Query> {
  in: string
  query?: (sent: Query) => object
  by: Record<string, keyof Query & string>
}

/** Marks a row whose calls add up, so that nothing is done twice when an answer gets lost. */
export const addsUp = <Row extends Endpoint>(
  row: Row,
  adds: Adding<Row extends Endpoint<CallForm, infer Query> ? Query : never> = {},
): Row => ({ ...row, adds })

/** Marks a row whose calls change what is there, so that the page shows how it stands when an answer gets lost. */
export const changes = <Row extends Endpoint>(row: Row): Row => ({ ...row, changes: true })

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
