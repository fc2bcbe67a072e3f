import { fail } from './handle'

/** A value as apps send it: numbers also as text. */
export type Field = string | number | undefined | null

/** "3,7" and 3 alike; empty fields give an empty list. */
export const idList = (field: Field): number[] =>
  String(field ?? '')
    .split(',')
    .filter(Boolean)
    .map(Number)

/** Fails with the text of the first field that is empty. */
export function requireFields<Fields extends object>(fields: Fields, texts: Partial<Record<keyof Fields, string>>) {
  for (const [name, text] of Object.entries(texts)) if (!fields[name as keyof Fields]) fail(100, text as string)
}
