type Row = Record<string, unknown>

/** The rows of an answer, in whichever way its server writes a list. */
function rowsOf(result: unknown): Row[] {
  if (Array.isArray(result)) return result
  const { list, data } = (result ?? {}) as { list?: unknown; data?: unknown }
  return list || data ? rowsOf(list ?? data) : []
}

/** The fields that are sent, those of a part beside the others. */
const fieldsOf = (sent: object): [string, unknown][] =>
  Object.entries(sent).flatMap(([name, value]) =>
    value && typeof value === 'object' && !Array.isArray(value) ? fieldsOf(value) : [[name, value]],
  )

const textOf = (value: unknown) => String(value ?? '').trim()

/** Lists may show numbers in part: 6222****1234. */
const isShown = (shown: string, sent: string) => shown === sent || (shown.includes('*') && shown.slice(-4) === sent.slice(-4))

/** A new record has no id before it is stored. */
const isMissingId = (name: string, value: unknown) => /(^|_)id$/.test(name) && !Number(value)

/** The rows that hold what was sent, in every field that they show; `names` tells how they call it. */
export const rowsAlike = (result: unknown, sent: object, names: Record<string, string | undefined> = {}) =>
  rowsOf(result).filter((row) =>
    fieldsOf(sent).every(([name, value]) => {
      const shown = row[names[name] ?? name]
      return shown === undefined || isMissingId(name, value) || isShown(textOf(shown), textOf(value))
    }),
  )
