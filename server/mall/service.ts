import { Hono } from 'hono'
import { db } from '../core/db'
import { fail } from '../core/handle'
import { httpStatus, pathAfter, run } from '../core/platform'
import { readFields } from '../core/request'
import { findMallHandler } from './handle'
import { memberByMallToken } from './logins'

export const mall = new Hono().all('/*', async (c) => {
  const path = pathAfter(c, '/mall/api/')
  const outcome = await run(`mall ${c.req.method} ${path}`, findMallHandler(c.req.method, path), async (handler) => {
    const query = await readFields(c)
    const token = c.req.header('Authori-zation')?.replace('Bearer ', '')
    const member = token ? memberByMallToken(db, token) : null
    if (token ? !member : !handler.guest) fail(410000, '请登录')
    return handler.answer({ query, member, db })
  })
  return c.json({ status: outcome.code, msg: outcome.message, data: outcome.result }, httpStatus(outcome))
})
