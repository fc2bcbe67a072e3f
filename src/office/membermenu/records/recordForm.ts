import type { OwnRecord, OwnRecordFields } from '@/api/types/ownRecords'
import type { Check } from '@/composables/forms/useSubmit'
import { isBlank } from '@/utils/isBlank'
import { fieldKind, type FieldKindName } from './fieldKinds'

/** A line of the form of a record. */
export interface Field {
  name: string
  label: string
  kind?: FieldKindName
  placeholder?: string
  unit?: string
  options?: readonly { value: string | number; text: string }[]
  /** Stands behind a new number at the server: "万人民币". */
  suffix?: string
  /** May stay empty. */
  optional?: boolean
  /** The number of somebody's paper: what is left unsent keeps it off the phone. */
  secret?: boolean
  /** What the user is told when it is empty; "…不能为空" by itself. */
  missing?: string
  /** More properties of the cell. */
  cell?: (form: OwnRecordFields) => object
  /** For a value that is picked elsewhere: what the line shows, and what a pick changes. */
  shows?: (form: OwnRecordFields) => string
  pick?: (form: OwnRecordFields) => Promise<OwnRecordFields | undefined>
}

export interface FormShape {
  groups: readonly { title?: string; fields: readonly Field[] }[]
  /** What a new record begins with, and all that is sent without a line of its own. */
  start?: OwnRecordFields
  /** An edited record goes back with all that it came with. */
  whole?: boolean
  /** What the form knows of a stored record besides. */
  known?: (record: OwnRecord) => OwnRecordFields
  checks?: (form: OwnRecordFields) => Check[]
}

const fieldsOf = ({ groups }: FormShape) => groups.flatMap(({ fields }) => fields)

/** Those of the form; parties have theirs as `id`. */
export const secretsOf = (shape: FormShape) => [
  'id',
  ...fieldsOf(shape)
    .filter(({ secret }) => secret)
    .map(({ name }) => name),
]

/** The form of a record, or of a new one. */
export function formOf(shape: FormShape, stored?: OwnRecord): OwnRecordFields {
  const record = stored && { ...stored, ...shape.known?.(stored) }
  const fields = fieldsOf(shape)
  const start: OwnRecordFields = { ...shape.start }
  for (const { name, kind } of fields) start[name] ??= fieldKind(kind).write ? undefined : ''
  const names = shape.whole && record ? Object.keys(record) : Object.keys(start)
  const form: OwnRecordFields = { ...start, ...(record && { id: record.id }) }
  for (const name of names) form[name] = record?.[name] ?? form[name]
  for (const { name, kind } of fields) {
    const { read } = fieldKind(kind)
    if (read && (record || kind === 'parties')) form[name] = read(form[name])
  }
  return form
}

/** The form as it is sent. */
export function sentOf(shape: FormShape, form: OwnRecordFields): OwnRecordFields {
  const sent = { ...form }
  for (const { name, kind, suffix } of fieldsOf(shape)) {
    const { write } = fieldKind(kind)
    if (write) sent[name] = write(form[name], suffix)
  }
  return sent
}

function checksOfField({ name, label, kind, missing = `${label}不能为空` }: Field, form: OwnRecordFields): Check[] {
  const { checks, isEmpty = isBlank } = fieldKind(kind)
  return checks?.(form[name], label, missing) ?? [[isEmpty(form[name]), missing]]
}

/** In the order in which the user is told. */
export const checksOf = (shape: FormShape, form: OwnRecordFields): Check[] => [
  ...fieldsOf(shape)
    .filter(({ optional }) => !optional)
    .flatMap((field) => checksOfField(field, form)),
  ...(shape.checks?.(form) ?? []),
]
