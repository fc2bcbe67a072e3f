import type { IncomeQuery, ManagerIncomeRow, InvitedIncomeRow, StoreIncomeRow } from '../../src/api/types/serviceWork'
import { clockText, day, hour, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { inventProject } from '../invent/projects'
import { inventSpot } from '../invent/spots'
import { memberByPart } from '../members/memberData'
import { peopleOf } from './storeData'

type Owner = 'store' | 'company' | 'member'

/** What somebody has earned with one payment for a project. */
export interface Earning extends StoreIncomeRow, ManagerIncomeRow, InvitedIncomeRow {
  /** Whose income of which kind it is. */
  ledger: string
}

declare module '../core/db' {
  interface Db {
    earnings: Earning[]
  }
}

/**
 * Kinds of income: 1 authorisation fees, 2 management fees, 3 invited companies, 4 invited centres,
 * 5 invited print shops, 6 invited managers.
 */
export const ledgerOf = (owner: Owner, id: unknown, kind: unknown) => `${owner} ${Number(id)} ${Number(kind)}`

const cents = (amount: string) => Math.round(Number(amount) * 100)

/** Exact to the cent. */
export const sumOf = (amounts: string[]) => (amounts.reduce((sum, amount) => sum + cents(amount), 0) / 100).toFixed(2)

/** The first second of a month, so many months ago, on the platform's clock. */
function monthStart(monthsAgo: number) {
  const [year, month] = clockText(unixNow()).split('-').map(Number)
  return Date.UTC(year, month - 1 - monthsAgo) / 1000 - 8 * hour
}

const MONTHS = 15
const shops = ['经十路', '奥体中路', '工业南路', '花园路', '泺源大街', '北园大街']

function titleOf(random: Random, kind: number) {
  const city = inventSpot(random)
  if (kind === 6) return `${random.pick([...'王李张刘陈杨赵周'])}经理`
  return kind === 5 ? `${random.pick(shops)}图文店` : `${city.city_value}${city.city_text}服务中心`
}

interface Volume {
  /** In the running month, and in each one before. */
  now: number
  before: number
  salesmen?: string[]
}

function earn(db: Db, random: Random, ledger: string, { now, before, salesmen = [''] }: Volume) {
  const kind = Number(ledger.split(' ')[2])
  const city = ledger.startsWith('company') ? undefined : '济南市'
  for (let ago = 0; ago < MONTHS; ago++) {
    const start = monthStart(ago)
    const end = ago ? monthStart(ago - 1) - 1 : unixNow()
    for (let count = ago ? before : now; count > 0; count--) {
      const jiesuan = random.pick([0, 1, 1, 1, 2, 2, 3])
      const isIssued = ago > 1
      db.earnings.push({
        id: 9001 + db.earnings.length,
        ledger,
        bid: 6101 + db.earnings.length,
        add_time: random.int(start, end),
        price: `${random.int(120, 9800)}.${random.pick(['00', '50', '36', '08'])}`,
        service_fee: random.chance(0.8) ? `${random.int(20, 900)}.${random.pick(['00', '20', '75'])}` : '',
        jiesuan,
        pro_name: inventProject(random, inventSpot(random, city)),
        company_name: random.pick(db.companies).company_name,
        name: random.pick(salesmen),
        title: titleOf(random, kind),
        invoice_url: isIssued || random.chance(0.3) ? '/images/page/4.png' : '',
        issued_time: isIssued ? end + 3 * day : 0,
      })
    }
  }
}

seed('earnings', [], (db, random) => {
  const salesmenOf = (store: number) => [...peopleOf(db, store).map(({ name }) => name), '']
  const fill = (owner: Owner, id: number, kind: number, volume: Volume) => earn(db, random, ledgerOf(owner, id, kind), volume)
  fill('store', 31, 1, { now: 13, before: 6, salesmen: salesmenOf(31) })
  fill('store', 31, 2, { now: 4, before: 3, salesmen: salesmenOf(31) })
  fill('store', 31, 3, { now: 2, before: 1, salesmen: salesmenOf(31) })
  fill('store', 31, 4, { now: 0, before: 1, salesmen: salesmenOf(31) })
  for (const store of [32, 33]) fill('store', store, 1, { now: 3, before: 1, salesmen: salesmenOf(store) })

  const [company] = db.companies
  fill('company', company.id, 3, { now: 6, before: 3 })
  fill('company', company.id, 4, { now: 2, before: 1 })

  for (const part of ['serviceCentre', 'referrer', 'serviceStaff'] as const) {
    const { member_id } = memberByPart(db, part)
    for (const kind of [2, 3, 4, 6]) fill('member', member_id, kind, { now: 4, before: 2 })
  }
  db.earnings.sort((one, other) => other.add_time - one.add_time)
})

/** The texts of a row that a search looks into: those of the project, or of whom the row is about. */
type Searched = (row: Earning) => string

export function earningsIn(db: Db, ledger: string, { year, month, name = '' }: Partial<IncomeQuery>, searched: Searched) {
  const period = [year, month && String(month).padStart(2, '0')].filter(Boolean).join('-')
  return db.earnings.filter((row) =>
    row.ledger === ledger && clockText(row.add_time).startsWith(period) && searched(row).includes(name))
}

export const allIn = (db: Db, ledger: string) => db.earnings.filter((row) => row.ledger === ledger)
