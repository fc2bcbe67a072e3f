import text from 'virtual:answer-types'
import { NO_DATE, timeOf } from '@/utils/time'

type Scalar = number | string | boolean | null
type Read = (value: Scalar) => Scalar | undefined

const flags = new Map<Scalar, boolean>([
  [1, true],
  ['1', true],
  ['true', true],
  [0, false],
  ['0', false],
  ['false', false],
])
const toFlag = (value: Scalar) => flags.get(value) ?? value

/** Without the separators of "1,523.40". */
const plain = (text: string) => text.trim().replace(/,(?=\d{3}\b)/g, '')

/** What is no number is nothing; an id with more digits than a number holds stays a text. */
function toNumber(value: Scalar) {
  const flag = toFlag(value)
  if (typeof flag !== 'string') return Number(flag)
  const number = Number(plain(flag) || NaN)
  if (!Number.isFinite(number)) return undefined
  return Math.abs(number) > Number.MAX_SAFE_INTEGER ? value : number
}

/** A code is no id: "0086" stays as it is. */
const toId = (value: Scalar) => (String(toNumber(value)) === value ? toNumber(value) : value)

/** Keeps the decimals that are written. */
const toSum = (value: Scalar) => (typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(plain(value)) ? plain(value) : toNumber(value))

const toText = (value: Scalar) => (typeof value === 'number' ? String(value) : value)

const isNoDate = (value: Scalar) => String(value).startsWith(NO_DATE) || Number(value) === 0
const toSeconds = (value: Scalar) => timeOf(toText(value) as string)?.unix()

/** Numbers below are a year, or a date without its dashes. */
const isStamp = (value: Scalar) => /^\d{9,}$/.test(String(value))
const inWords = (value: Scalar) =>
  isStamp(value)
    ? timeOf(value as string)!
        .format('YYYY-MM-DD HH:mm:ss')
        .replace(' 00:00:00', '')
    : toText(value)

/** Nothing, however it is written, is no number and no flag: least of all 0. */
const unlessNothing =
  (read: Read): Read =>
  (value) =>
    value === null || value === '' ? undefined : read(value)

/** How texts are read, by the mark of their type. */
const texts: Record<string, Read | undefined> = {
  '': toText,
  // Times in words.
  '~': (value) => (isNoDate(value) ? undefined : inWords(value)),
  // Sums in yuan, or what is said in place of one: "面议", not "N/A".
  '=': (value) => toSum(value)?.toString() ?? (/[\d\u4e00-\u9fff]/.test(String(value)) ? value : undefined),
}

/** And all else. */
const reads: Record<string, Read> = {
  // A list of texts or records.
  '+': toText,
  '#': unlessNothing(toNumber),
  // A number, or a word in its place.
  '%': (value) => (value === null ? value : (toNumber(value) ?? value)),
  '&': toId,
  // A sum that comes as a number, too.
  $: unlessNothing(toSum),
  '?': unlessNothing(toFlag),
  // A time in seconds.
  '@': unlessNothing(toSeconds),
  // The spelling tells something, or nobody knows the type.
  ':': (value) => value,
}

/** A missing text is empty, unless its type says that it may be missing: then pages have something else for it. */
function readOf(mark: string, mayBeMissing: boolean): Read {
  const text = texts[mark]
  if (!text) return reads[mark]!
  const read = unlessNothing(text)
  return mayBeMissing ? read : (value) => read(value) ?? ''
}

interface Field {
  name: string
  read: Read
  isList: boolean
  /** Where the server leaves it out, it is as empty as a missing text. */
  isText: boolean
  /** The line that tells of the record which stands here. */
  record?: number
}

let lines: string[] | undefined
const records: Field[][] = []

function readField(field: string): Field {
  const [, name = '', mark = '', missing, record] = /^([\w*]+)([^\w-]?)(-?)(\d*)$/.exec(field) ?? []
  const read = readOf(mark, Boolean(missing))
  return {
    name,
    read,
    isList: mark === '+',
    isText: name !== '*' && !record && read(null) === '',
    record: record ? Number(record) : undefined,
  }
}

/** What is never asked for is never read from its line. */
function fieldsOf(line: number) {
  lines ??= text.split('\n')
  return (records[line] ??= lines[line]!.split(',').map(readField))
}

const isScalar = (value: unknown): value is Scalar => value === null || typeof value !== 'object'

const isEmpty = (value: unknown) => !isScalar(value) && !Object.keys(value as object).length

/** In place of a missing list or record some servers write an empty text, or an empty one of the other. */
const isMissing = (value: unknown, { isList, record }: Field) =>
  value === '' ? isList || record !== undefined : isEmpty(value) && (Array.isArray(value) ? !isList && record !== undefined : isList)

/** What holds nothing is no row of a list of records, and none of many that have names. */
function readValue(value: unknown, field: Field): unknown {
  if (isMissing(value, field)) return null
  if (isScalar(value)) return field.read(value)
  if (Array.isArray(value)) {
    const read = value.map((each) => (isScalar(each) ? field.read(each) : readValue(each, field)))
    return field.record ? read.filter((each) => each != null) : read
  }
  if (field.record) readRecord(value as Record<string, unknown>, field.record)
  // In place of numbers it says that there are none.
  else if (field.read !== reads[':'] && isEmpty(value)) return field.read(null)
  return value
}

function readRecord(record: Record<string, unknown>, line: number) {
  for (const field of fieldsOf(line)) {
    if (field.isText) record[field.name] ??= ''
    const names = field.name === '*' ? Object.keys(record) : field.name in record ? [field.name] : []
    for (const name of names) record[name] = readValue(record[name], field)
    if (field.name === '*' && field.record) for (const name of names) if (record[name] == null) delete record[name]
  }
}

export type Server = 'platform' | 'mall'

/**
 * The result of an endpoint with its numbers, flags and texts as the endpoint tables have them, however the server wrote
 * them. An empty record stays empty: it says that there is none.
 */
export function readAnswer(result: unknown, ...path: [Server, group: string, name: string]) {
  let field: Field | undefined = { name: '', read: reads[':']!, isList: false, isText: false, record: 0 }
  for (const step of path) {
    field = field?.record === undefined ? undefined : fieldsOf(field.record).find(({ name }) => name === step)
  }
  return field && (!isEmpty(result) || isMissing(result, field)) ? readValue(result, field) : result
}
