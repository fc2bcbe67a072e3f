import { type Data, topics } from '../data/all'
import { seededRandom } from './random'

export type Db = Data

/** All that the stand-in remembers, in plain lists; each topic of `server/data` seeds its own. */
export const db = {} as Db

export function resetDb() {
  for (const key of Object.keys(db)) delete db[key as keyof Db]
  for (const [name, seed] of Object.entries(topics)) seed(db, seededRandom(name))
}

resetDb()
