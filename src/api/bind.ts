import type { ApiResponse, Endpoint } from './endpoint'
import { sendOnce } from './lostAnswers'
import { readAnswer, type Server } from './readAnswer'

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

function mapValues<From, To>(record: Record<string, From>, change: (value: From, name: string) => To) {
  const changed: Record<string, To> = {}
  for (const key in record) changed[key] = change(record[key]!, key)
  return changed
}

/** Endpoint tables as calls, in the form that each row names. They answer what the rows' types say. */
export function bind<Row extends Endpoint, Tables extends Record<string, Record<string, Row>>>(
  server: Server,
  tables: Tables,
  request: (endpoint: Row, data?: object) => Promise<ApiResponse>,
) {
  const callOf = (group: string) => (endpoint: Row, name: string) => {
    const { adds } = endpoint
    const ask = async (data?: object) => {
      const answer = await request(endpoint, data)
      return { ...answer, result: readAnswer(answer.result, server, group, name) }
    }
    const send = (data?: object) => (adds && !adds.unless?.(data) ? sendOnce(endpoint, adds, data ?? {}, () => ask(data)) : ask(data))
    return endpoint.form === 'call' ? send : { [endpoint.form]: send }
  }
  return mapValues<Record<string, Row>, unknown>(tables, (rows, group) => mapValues(rows, callOf(group))) as Groups<Tables>
}
