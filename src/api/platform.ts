import type { ApiResponse, Endpoint } from './endpoint'
import { endpoints } from './endpoints/all'
import { request } from './request'

type Send<Query, Result> = object extends Query
  ? (data?: Query) => Promise<ApiResponse<Result>>
  : (data: Query) => Promise<ApiResponse<Result>>

type Bound<Row> =
  Row extends Endpoint<infer Form, infer Query, infer Result>
    ? Form extends 'call'
      ? Send<Query, Result>
      : Record<Form, Send<Query, Result>>
    : never

type Group<Rows> = { [Key in keyof Rows]: Bound<Rows[Key]> }
type Groups = { [Name in keyof typeof endpoints]: Group<(typeof endpoints)[Name]> }

function bind({ form, method, path }: Endpoint) {
  const send = (data?: object) => request(method, path, data)
  return form === 'call' ? send : { [form]: send }
}

function mapValues<From, To>(record: Record<string, From>, change: (value: From) => To) {
  const changed: Record<string, To> = {}
  for (const key in record) changed[key] = change(record[key])
  return changed
}

/** The endpoint tables as calls, in the form that each row names. */
export const platform = mapValues<Record<string, Endpoint>, unknown>(endpoints, (rows) =>
  mapValues(rows, bind),
) as Groups
