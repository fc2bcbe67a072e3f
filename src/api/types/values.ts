/** The request of an endpoint that asks for nothing. */
export type None = Record<never, never>

/** Ids go out as pages hold them: numbers from answers, text from page queries. */
export type Id = number | string

/** 1 yes, 0 no. */
export type Flag = number

/** Where the user is, in GCJ-02; empty or 0 while unknown. */
export interface Point {
  lat: number | string
  lng: number | string
}

export interface PageQuery {
  page: number
  page_size: number
}
