import type { Adding, ApiResponse, Endpoint } from './endpoint'
import { sendChange, sendOnce } from './lostAnswers'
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

/** The rows of an answer, in whichever way its server writes a list. */
function rowsOf(result: unknown): Record<string, unknown>[] {
  if (Array.isArray(result)) return result
  const { list, data } = (result ?? {}) as { list?: unknown; data?: unknown }
  return list || data ? rowsOf(list ?? data) : []
}

const textOf = (value: unknown) => String(value ?? '').trim()

/** Lists may show numbers in part: 6222****1234. */
const isShown = (shown: string, sent: string) => shown === sent || (shown.includes('*') && shown.slice(-4) === sent.slice(-4))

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

  /** What was sent, as a list shows it by now. */
  const finderOf =
    (group: string, { in: list, query, by }: NonNullable<Adding['found']>, sent: Record<string, unknown>) =>
    async () => {
      const { result } = await ask(group, list, query?.(sent))
      const isSame = (row: Record<string, unknown>) =>
        Object.entries(by).every(([field, name]) => isShown(textOf(row[field]), textOf(sent[name])))
      const row = rowsOf(result).find(isSame)
      return row && { code: 200, message: '', result: row }
    }

  const callOf = (group: string) => (endpoint: Row, name: string) => {
    const { adds, changes } = endpoint
    const send = (data: object = {}) => {
      const now = () => ask(group, name, data)
      if (changes) return sendChange(now)
      if (!adds || adds.unless?.(data)) return now()
      return sendOnce(endpoint, adds, data, now, adds.found && finderOf(group, adds.found, data as Record<string, unknown>))
    }
    return endpoint.form === 'call' ? send : { [endpoint.form]: send }
  }
  return mapValues<Record<string, Row>, unknown>(tables, (rows, group) => mapValues(rows, callOf(group))) as Groups<Tables>
}
