import { bind } from './bind'
import { endpoints } from './endpoints/all'
import { request } from './request'

/** The platform's endpoint tables as calls. */
export const platform = bind('platform', endpoints, ({ method, path }, data) => request(method, path, data))
