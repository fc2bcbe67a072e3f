import type { Adding, ApiResponse, Endpoint } from './endpoint'
import { rowsAlike } from './ledger/alike'
import { once, type Find } from './ledger/ledger'
import { lineOf } from './ledger/lines'
import { readAnswer, type Server } from './readAnswer'

type Send<Query, Result, More extends unknown[]> = object extends Query
  ? (data?: Query, ...more: More) => Promise<ApiResponse<Result>>
  : (data: Query, ...more: More) => Promise<ApiResponse<Result>>

/** What adds up takes what finds it at the server, where the table doesn't tell. */
type MoreOf<Row> = Row extends { adds: Adding } ? [find?: Find] : []

type Bound<Row> =
  Row extends Endpoint<infer Form, infer Query, infer Result>
    ? Form extends 'call'
      ? Send<Query, Result, MoreOf<Row>>
      : Record<Form, Send<Query, Result, MoreOf<Row>>>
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
  async function ask(group: string, name: string, data?: object) {
    const answer = await request(tables[group]![name]!, data)
    return { ...answer, result: readAnswer(answer.result, server, group, name) }
  }

  /** What was sent, as a list shows it. */
  const finderOf = (group: string, { found }: Adding, sent: object) =>
    found && (async () => rowsAlike((await ask(group, found.in, found.query?.())).result, sent, found.as))

  const callOf = (group: string) => (endpoint: Row, name: string) => {
    const { adds } = endpoint
    const send = (data: object = {}, find?: Find) => {
      const now = () => ask(group, name, data)
      if (!adds) return now()
      return once(lineOf(endpoint, adds, data), now, find ?? finderOf(group, adds, data))
    }
    return endpoint.form === 'call' ? send : { [endpoint.form]: send }
  }
  return mapValues<Record<string, Row>, unknown>(tables, (rows, group) => mapValues(rows, callOf(group))) as Groups<Tables>
}
