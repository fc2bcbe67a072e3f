import { bind } from './bind'
import { endpoints } from './endpoints/all'
import { common } from './endpoints/common'
import { index } from './endpoints/indexGroup'
import { request } from './request'

/** The platform's endpoint tables as calls. */
export const platform = bind('platform', endpoints, ({ method, path }, data) => request(method, path, data))

/** For work behind the user's back: shows nothing, and leaves the loading overlay alone. */
export const background = bind('platform', { common, index }, ({ method, path }, data) => request(method, path, data, { background: true }))
