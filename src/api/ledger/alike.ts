type Fields = Record<string, unknown>

/** The fields that are sent, those of a part beside the others. */
const fieldsOf = (sent: object): [string, unknown][] =>
  Object.entries(sent).flatMap(([name, value]) =>
    value && typeof value === 'object' && !Array.isArray(value) ? fieldsOf(value) : [[name, value]],
  )

const textOf = (value: unknown) => String(value ?? '').trim()

/** Lists may show numbers in part: 6222****1234. */
function isShown(shown: string, sent: string) {
  const [start = '', end] = shown.split(/\*+/)
  return end === undefined ? shown === sent : sent.startsWith(start) && sent.endsWith(end)
}

/** A new record has no id before it is stored. */
const isMissingId = (name: string, value: unknown) => /(^|_)id$/.test(name) && !Number(value)

/** The rows of a list that hold what was sent, in every field that they show; `names` tells how they call it. */
export function rowsAlike(result: unknown, sent: object, names: Record<string, string | undefined> = {}) {
  const { list, data } = (result ?? {}) as { list?: Fields[]; data?: Fields[] }
  const rows = Array.isArray(result) ? result : (list ?? data ?? [])
  return rows.filter((row: Fields) =>
    fieldsOf(sent).every(([name, value]) => {
      const shown = row[names[name] ?? name]
      return shown === undefined || isMissingId(name, value) || isShown(textOf(shown), textOf(value))
    }),
  )
}
