import type { Adding, ApiResponse, Endpoint } from './endpoint'
import { deedOf, type About } from './ledger/deeds'
import { once } from './ledger/ledger'
import { readAnswer, type Server } from './readAnswer'

/** What adds up takes what is to be known `about` it, too. */
type Send<Query, Result, More extends unknown[]> = object extends Query
  ? (data?: Query, ...more: More) => Promise<ApiResponse<Result>>
  : (data: Query, ...more: More) => Promise<ApiResponse<Result>>

type MoreOf<Row> = Row extends { adds: Adding } ? [about?: About] : []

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

/** The rows of an answer, in whichever way its server writes a list. */
function rowsOf(result: unknown): Record<string, unknown>[] {
  if (Array.isArray(result)) return result
  const { list, data } = (result ?? {}) as { list?: unknown; data?: unknown }
  return list || data ? rowsOf(list ?? data) : []
}

const textOf = (value: unknown) =>
  value && typeof value === 'object' && !Array.isArray(value) ? JSON.stringify(value) : String(value ?? '').trim()

/** Lists may show numbers in part: 6222****1234. */
const isShown = (shown: string, sent: string) => shown === sent || (shown.includes('*') && shown.slice(-4) === sent.slice(-4))

/** The fields that are sent, those of a part beside the others. */
const fieldsOf = (sent: object): [string, unknown][] =>
  Object.entries(sent).flatMap(([name, value]) =>
    value && typeof value === 'object' && !Array.isArray(value) ? fieldsOf(value) : [[name, value]],
  )

/** A new record has no id before it is stored. */
const isMissingId = (name: string, value: unknown) => /(^|_)id$/.test(name) && !Number(value)

/** Whether a row holds what was sent, in every field that it shows. */
function holds(row: Record<string, unknown>, sent: object, names: Record<string, string | undefined> = {}) {
  return fieldsOf(sent).every(([name, value]) => {
    const shown = row[names[name] ?? name]
    return shown === undefined || isMissingId(name, value) || isShown(textOf(shown), textOf(value))
  })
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
    found && (async () => rowsOf((await ask(group, found.in, found.query?.(sent))).result).filter((row) => holds(row, sent, found.as)))

  const callOf = (group: string) => (endpoint: Row, name: string) => {
    const { adds } = endpoint
    const send = (data: object = {}, about: About = {}) => {
      const now = () => ask(group, name, data)
      if (!adds || adds.unless?.(data)) return now()
      return once(deedOf(endpoint, adds, data, { find: finderOf(group, adds, data), ...about }), now)
    }
    return endpoint.form === 'call' ? send : { [endpoint.form]: send }
  }
  return mapValues<Record<string, Row>, unknown>(tables, (rows, group) => mapValues(rows, callOf(group))) as Groups<Tables>
}
