import type { Endpoint, Loose, Method } from '@/api/endpoint'

/** One line of the mall's endpoint tables. Some answer visitors without a mall login, too. */
export interface MallEndpoint<Query = Loose, Result = Loose, Guest extends boolean = boolean> extends Endpoint<'call', Query, Result> {
  readonly guest: Guest
}

const row =
  <Guest extends boolean>(method: Method, guest: Guest) =>
  <Query = Loose, Result = Loose>(path: string): MallEndpoint<Query, Result, Guest> => ({ form: 'call', method, path, guest })

export const get = row('GET', false)
export const post = row('POST', false)
/** Also for visitors. */
export const openGet = row('GET', true)
export const openPost = row('POST', true)

/** What changes something answers with a message alone. */
export type Nothing = null
