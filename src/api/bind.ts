import type { ApiResponse, Endpoint } from './endpoint'
import { sendOnce } from './lostAnswers'

type Send<Query, Result> = object extends Query
  ? (data?: Query) => Promise<ApiResponse<Result>>
  : (data: Query) => Promise<ApiResponse<Result>>

type Bound<Row> =
  Row extends Endpoint<infer Form, infer Query, infer Result>
    ? Form extends 'call'
      ? Send<Query, Result>
      : Record<Form, Send<Query, Result>>
    : never

type Groups<Tables> = { [Name in keyof Tables]: { [Key in keyof Tables[Name]]: Bound<Tables[Name][Key]> } }

function mapValues<From, To>(record: Record<string, From>, change: (value: From) => To) {
  const changed: Record<string, To> = {}
  for (const key in record) changed[key] = change(record[key]!)
  return changed
}

/** Endpoint tables as calls, in the form that each row names. */
export function bind<Row extends Endpoint, Tables extends Record<string, Record<string, Row>>>(
  tables: Tables,
  request: (endpoint: Row, data?: object) => Promise<ApiResponse>,
) {
  const callOf = (endpoint: Row) => {
    const { adds } = endpoint
    const send = (data?: object) =>
      adds && !adds.unless?.(data) ? sendOnce(endpoint, adds, data ?? {}, () => request(endpoint, data)) : request(endpoint, data)
    return endpoint.form === 'call' ? send : { [endpoint.form]: send }
  }
  return mapValues<Record<string, Row>, unknown>(tables, (rows) => mapValues(rows, callOf)) as Groups<Tables>
}
