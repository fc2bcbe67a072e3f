import type { Page } from '@/api/answers'
import { together } from '@/api/failure'

/** Pages that are asked for side by side. */
const AT_ONCE = 3

/** The pages of a list as its server puts them together: a page may hold fewer rows than it was asked for. */
export function listPages<Answer extends Page<object>>(load: (page: number, pageSize: number) => Promise<Answer>, pageSize: number) {
  let full = pageSize
  const countIn = (rows: object[]) => (full ? Math.floor(rows.length / full) : 0)

  /** What a server doesn't put on one page, a few of its own pages at a time. */
  async function loadRest(begun: Answer, last: number): Promise<Answer> {
    const done = countIn(begun.rows)
    const pages = [{ ...begun, rows: begun.rows.slice(0, done * full) }]
    for (let next = done + 1; next <= last; next += AT_ONCE) {
      const count = Math.min(AT_ONCE, last - next + 1)
      pages.push(...(await together(Array.from({ length: count }, (_, index) => load(next + index, pageSize)))))
    }
    return { ...pages.at(-1)!, rows: pages.flatMap(({ rows }) => rows) }
  }

  return {
    /** Full pages among these rows. */
    countIn,
    isShort: (rows: object[]) => rows.length < full,
    one: (page: number) => load(page, pageSize),
    /** All pages up to this one, as one; `known` rows came with them before. */
    async upTo(last: number, known: number) {
      const answer = await load(1, last * pageSize)
      if (last === 1) full = answer.rows.length
      const isWhole = last === 1 || answer.rows.length >= Math.min(known, answer.total ?? Infinity)
      return isWhole ? answer : loadRest(answer, last)
    },
  }
}
