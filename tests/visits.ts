import { readdirSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import '@/features'
import { WORKER, type Visit, type Visits } from '@/testing/visits'
import { listPages } from '../src/navigation/routes'

/** What all features say in a file of this name. */
const declared: Visits = {}
for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
  if (!/[\\/]visits\.ts$/.test(file)) continue
  const { visits } = (await import(pathToFileURL(resolve('src', file)).href)) as { visits?: Visits }
  Object.assign(declared, visits)
}

/** From the feature's own to the page's own. */
const shortestFirst = Object.keys(declared).sort((one, other) => one.length - other.length)

function visitOf(route: string) {
  const visit: Visit = {}
  for (const start of shortestFirst) {
    if (!`${route}/`.startsWith(`${start}/`)) continue
    const { query, ...rest } = declared[start]!
    Object.assign(visit, rest, query && { query: { ...visit.query, ...query } })
  }
  return visit
}

/** Every page of the app, with all that it takes to see something on it. */
export const visits = listPages().map(({ path: route }) => {
  const { by: member = WORKER, query, withMall = false, isBlank = false } = visitOf(route)
  return { route, member, query, withMall, isBlank }
})
