import { type Random, seededRandom } from './random'

/** All that the stand-in remembers. Each data file declares its lists here and seeds them. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Db {}

type Name = keyof Db
type Fill = (db: Db, random: Random) => void

export const db = {} as Db

const seeds = new Map<Name, { start: Db[Name]; fill: Fill }>()

/**
 * Adds a list (or a map, or a number) to the db. Every start begins with `start`, and `fill` then adds the same rows.
 * Lists may build on each other in any order: reading one that is still empty fills it first.
 */
export function seed<Key extends Name>(name: Key, start: Db[Key], fill: Fill = () => {}) {
  seeds.set(name, { start, fill })
}

const put = (name: Name, value: unknown) => Object.defineProperty(db, name, { value, writable: true, configurable: true, enumerable: true })

export function resetDb() {
  for (const [name, { start, fill }] of seeds) {
    const set = (value: unknown) => put(name, value)
    const get = () => {
      set(structuredClone(start))
      fill(db, seededRandom(name))
      return db[name]
    }
    Object.defineProperty(db, name, { get, set, configurable: true, enumerable: true })
  }
  for (const name of seeds.keys()) void db[name]
}
