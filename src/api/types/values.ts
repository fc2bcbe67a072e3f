/** The request of an endpoint that asks for nothing. */
export type None = Record<never, never>

/** Ids go out as pages hold them: numbers from answers, text from page queries. */
export type Id = number | QueryText
type QueryText = string & {}

/** Unix seconds. Servers also write milliseconds, or a date in words; `& {}` tells the answers' reader to look for them. */
export type UnixTime = number & {}

/** A day, or a day with its clock, in words: "2027-01-31 08:30". Some servers write a number there, too. */
export type WrittenTime = string & {}

/** Yuan, with the decimals that the server writes: "13.80". */
export type Sum = string & {}

/** 1 yes, 0 no. */
export type Flag = number

export type { Point } from '@/utils/distance'

/** A step of a path through a tree of choices, as orders and records store it. */
export interface PathEntry {
  text: string
  value: number | string
}

/** From a root down to what was chosen. A search hit is a path of one entry. */
export type TreePath = PathEntry[]

export interface PageQuery {
  page: number
  page_size: number
}
