import type { Endpoint } from '../src/api/endpoint'
import type { endpoints as platform } from '../src/api/endpoints/all'
import type { endpoints as mall } from '../src/mall/endpoints/all'

type Results<Tables> = {
  [Group in keyof Tables]: {
    [Name in keyof Tables[Group]]: Tables[Group][Name] extends Endpoint<infer _Form, infer _Query, infer Result> ? Result : never
  }
}

/** What each endpoint answers, by the tables' own names. */
export interface Answers {
  platform: Results<typeof platform>
  mall: Results<typeof mall>
}
