import type { IncomeQuery, ManagerIncomeRow, InvitedIncomeRow, StoreIncomeRow } from '../../src/api/types/serviceWork'
import { clockText, day, monthStart, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { inventProject } from '../invent/projects'
import { inventSpot } from '../invent/spots'
import { memberByPart, memberByPhone } from '../members/memberData'
import { tellIncome } from '../members/noticeData'
import { confirmedAt, type Dispatch, isConfirmed } from './orderData'
import { earnerOf } from './referralData'
import { managersOf, peopleOf } from './storeData'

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
 * 5 invited print shops, 6 invited managers, 7 what a salesman has looked after.
 */
export const ledgerOf = (owner: Parameters<typeof earnerOf>[0], id: unknown, kind: unknown) => `${earnerOf(owner, id)} ${Number(kind)}`

const cents = (amount: string) => Math.round(Number(amount) * 100)

/** Exact to the cent. */
export const sumOf = (amounts: string[]) => (amounts.reduce((sum, amount) => sum + cents(amount), 0) / 100).toFixed(2)

const MONTHS = 15
const shops = ['经十路', '奥体中路', '工业南路', '花园路', '泺源大街', '北园大街']

function titleOf(random: Random, kind: number) {
  const city = inventSpot(random)
  if (kind === 6) return `${random.pick([...'王李张刘陈杨赵周'])}经理`
  return kind === 5 ? `${random.pick(shops)}图文店` : `${city.city_value}${city.city_text}服务中心`
}

/** Income from those whose own books are kept elsewhere, so many times in the running month and in each one before. */
function earn(db: Db, random: Random, ledger: string, now: number, before = 1) {
  const kind = Number(ledger.split(' ')[2])
  for (let ago = 0; ago < MONTHS; ago++) {
    for (let count = ago ? before : now; count > 0; count--) {
      db.earnings.push({
        ...blank,
        id: 9001 + db.earnings.length,
        ledger,
        add_time: random.int(monthStart(ago), ago ? monthStart(ago - 1) - 1 : unixNow()),
        price: `${random.int(120, 9800)}.${random.pick(['00', '50', '36', '08'])}`,
        jiesuan: random.pick([0, 1, 1, 1, 2, 2, 3]),
        pro_name: inventProject(random, inventSpot(random)),
        company_name: random.pick(db.companies).company_name,
        title: titleOf(random, kind),
      })
    }
  }
}

const blank = { bid: 0, service_fee: '', name: '', title: '', invoice_url: '', issued_time: 0 }

interface Share {
  kind: typeof AUTHORISATION | typeof MANAGEMENT
  /** Which payment of the project it comes from; 0 for the authorisation. */
  jiesuan: number
  price: string
  time: number
}

const AUTHORISATION = 1
const MANAGEMENT = 2
const INVITED_COMPANY = 3
const LOOKED_AFTER = 7
const MANAGER = 2

/** What an order has brought to each who has a part in it: for its authorisation, and for each payment that is confirmed. */
function sharesOf({ status, is_use, price, granted_time, due, paid }: Dispatch): Share[] {
  if (status !== 1 || is_use !== 2) return []
  return [
    { kind: AUTHORISATION, jiesuan: 0, price: (price / 10).toFixed(2), time: granted_time },
    ...paid
      .filter(isConfirmed)
      .map(
        (payment, place) =>
          ({ kind: MANAGEMENT, jiesuan: place + 1, price: due[place]!.income_price, time: confirmedAt(payment) }) as const,
      ),
  ]
}

function ledgersFor(db: Db, { sign_service_id, eid, staff_tel }: Dispatch, kind: Share['kind']) {
  const inviter = db.referrals.get(eid)?.by
  const managers = managersOf(db, sign_service_id).map(({ tel }) => tel)
  const ofMembers = (phones: string[], kind: number) =>
    phones
      .map((phone) => memberByPhone(db, phone))
      .filter(Boolean)
      .map((member) => ledgerOf('member', member!.member_id, kind))
  return [
    ledgerOf('store', sign_service_id, kind),
    ...ofMembers(managers, MANAGER),
    ...(kind === MANAGEMENT ? ofMembers([staff_tel], LOOKED_AFTER) : []),
    ...(kind === MANAGEMENT && inviter ? [`${inviter} ${INVITED_COMPANY}`] : []),
  ]
}

/** What orders have brought since the last look, as rows of all who have a part in them. */
function newShares(db: Db) {
  const booked = new Set(db.earnings.map(({ bid, jiesuan }) => `${bid} ${jiesuan}`))
  return db.dispatches.flatMap((dispatch) =>
    sharesOf(dispatch)
      .filter(({ jiesuan }) => !booked.has(`${dispatch.id} ${jiesuan}`))
      .flatMap(({ kind, jiesuan, price, time }) =>
        ledgersFor(db, dispatch, kind).map((ledger): Earning => ({
          ...blank,
          id: 0,
          ledger,
          bid: dispatch.id,
          add_time: time,
          jiesuan,
          pro_name: dispatch.pro_name,
          company_name: db.companies.find(({ id }) => id === dispatch.eid)!.company_name,
          name: peopleOf(db, dispatch.sign_service_id).find(({ tel }) => tel === dispatch.staff_tel)?.name ?? '',
          // Managers are told both fees apart.
          ...(kind === AUTHORISATION && ledger.startsWith('member') ? { price: '', service_fee: price } : { price }),
        })),
      ),
  )
}

/** Books them, and tells those who have earned something. */
export function bookShares(db: Db) {
  for (const share of newShares(db)) {
    db.earnings.unshift({ ...share, id: 9001 + db.earnings.length })
    tellIncome(db, share)
  }
}

seed('earnings', [], (db, random) => {
  for (const share of newShares(db)) {
    const isIssued = share.ledger.startsWith('store') && share.add_time < monthStart(1)
    const invoice = isIssued && { invoice_url: '/images/page/4.png', issued_time: share.add_time + 3 * day }
    db.earnings.push({ ...share, ...invoice, id: 9001 + db.earnings.length })
  }
  earn(db, random, ledgerOf('store', 31, 4), 0)
  earn(db, random, ledgerOf('company', db.companies[0]!.id, 4), 2)
  earn(db, random, ledgerOf('company', db.companies[0]!.id, 5), 2)
  const { member_id } = memberByPart(db, 'serviceCentre')
  for (const kind of [4, 6]) earn(db, random, ledgerOf('member', member_id, kind), 4, 2)
  db.earnings.sort((one, other) => other.add_time - one.add_time)
})

/** The texts of a row that a search looks into: those of the project, or of whom the row is about. */
type Searched = (row: Earning) => string

export function earningsIn(db: Db, ledger: string, { year, month, name = '' }: Partial<IncomeQuery>, searched: Searched) {
  const period = [year, month && String(month).padStart(2, '0')].filter(Boolean).join('-')
  return allIn(db, ledger).filter((row) => clockText(row.add_time).startsWith(period) && searched(row).includes(name))
}

export function allIn(db: Db, ledger: string) {
  bookShares(db)
  return db.earnings.filter((row) => row.ledger === ledger)
}
