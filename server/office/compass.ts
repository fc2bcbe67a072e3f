import { endpoints } from '../../src/api/endpoints/all'
import type { CompassQuery } from '../../src/api/types/serviceWork'
import { day, dayOf, unixNow } from '../core/clock'
import { handle } from '../core/handle'
import { seededRandom } from '../core/random'
import { officeCompany } from './access'

const { me } = endpoints

interface Figures {
  date: string
  /** Number and sum, in yuan, of the bids won by the company and by all others of the platform. */
  own: [count: number, sum: number]
  platform: [count: number, sum: number]
}

/** What was won on a day; the same for each question. */
function figuresOf(eid: number, date: string): Figures {
  const random = seededRandom(`${eid} ${date}`)
  const own = random.chance(0.3) ? random.int(1, 2) : 0
  const others = random.int(0, 9)
  return {
    date,
    own: [own, own * random.int(120, 900) * 10_000],
    platform: [others, others * random.int(80, 600) * 10_000],
  }
}

const timeOf = (date: string) => Date.parse(`${date}T00:00:00+08:00`) / 1000

/** Of each day from one to another that has begun. */
function figuresIn(eid: number, { start_time, end_time }: Pick<CompassQuery, 'start_time' | 'end_time'>) {
  const figures: Figures[] = []
  for (let time = timeOf(start_time); time <= Math.min(timeOf(end_time), unixNow()); time += day) figures.push(figuresOf(eid, dayOf(time)))
  return figures
}

const total = (figures: Figures[], side: 'own' | 'platform', part: 0 | 1) => figures.reduce((sum, figure) => sum + figure[side][part], 0)

/** One entry for each key, in their order. */
function grouped(figures: Figures[], keyOf: (date: string) => string, part: 0 | 1) {
  const keys = [...new Set(figures.map(({ date }) => keyOf(date)))]
  const sums = (side: 'own' | 'platform') =>
    keys.map((key) =>
      total(
        figures.filter(({ date }) => keyOf(date) === key),
        side,
        part,
      ),
    )
  return { keys, own: sums('own'), platform: sums('platform') }
}

const monthOf = (date: string) => date.slice(0, 7)

handle(me.constructioncompass, ({ query, member, db }) => ({
  company_name: officeCompany(db, member, query.eid).company_name,
  fy_list: [],
}))

handle(me.topStat, ({ query, member, db }) => {
  const { id } = officeCompany(db, member, query.eid)
  const window = figuresIn(id, query)
  const month = figuresIn(id, { start_time: dayOf(unixNow() - 29 * day), end_time: dayOf(unixNow()) })
  const sum = (figures: Figures[]) => total(figures, 'own', 1) + total(figures, 'platform', 1)
  const share = (figures: Figures[]) => Math.round((100 * total(figures, 'own', 1)) / (sum(figures) || 1))
  const count = (figures: Figures[]) => total(figures, 'own', 0) + total(figures, 'platform', 0)
  return {
    bid_num: {
      bid_num_count_7: count(window),
      bid_num_count_30: count(month),
      bid_price_count_7: sum(window),
      bid_price_count_30: sum(month),
      bid_price_com_per_7: share(window),
      bid_price_plat_per_7: sum(window) ? 100 - share(window) : 0,
      bid_price_com_per_30: share(month),
      bid_price_plat_per_30: sum(month) ? 100 - share(month) : 0,
    },
  }
})

handle(me.secondStat, ({ query, member, db }) => {
  const { keys, own, platform } = grouped(figuresIn(officeCompany(db, member, query.eid).id, query), monthOf, 1)
  return { price_list: { month: keys, project_price_list: own, bid_price_list: platform } }
})

/** By weeks, which are named by their first days; longer ranges by months. */
handle(me.thirdStat, ({ query, member, db }) => {
  const figures = figuresIn(officeCompany(db, member, query.eid).id, query)
  const start = timeOf(query.start_time)
  const weekOf = (date: string) => dayOf(start + Math.floor((timeOf(date) - start) / (7 * day)) * 7 * day).slice(5)
  const { keys, own, platform } = grouped(figures, figures.length > 200 ? monthOf : weekOf, 0)
  return { num_list: { day: keys, project_num_list: own, bid_num_list: platform } }
})
