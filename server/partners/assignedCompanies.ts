import { endpoints } from '../../src/api/endpoints/all'
import type { AssignedCompany, AssignedCompanyQuery } from '../../src/api/types/office'
import { day, dayOf, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { mustManage, peopleOf } from './storeData'

const { office, service } = endpoints

const WAITING = 11
const REFUSED = 3

/** A company that the platform has given into a service centre's care. */
interface Assignment extends AssignedCompany {
  sign_service_id: number
}

declare module '../core/db' {
  interface Db {
    assignments: Assignment[]
  }
}

const steps = [20, 30, 40, 50, 60, 70, 75, 80, 90]

/** The first centre looks after companies at every step; the second one has none. */
seed('assignments', [], (db, random) => {
  const salesmen = peopleOf(db, 31)
  const states = [WAITING, WAITING, WAITING, ...steps, 90, 90, 80, REFUSED, REFUSED]
  for (const [place, company] of random.some(db.companies.slice(1), states.length).entries()) {
    const status = states[place]!
    const lead = status >= 20 ? random.pick(salesmen) : undefined
    db.assignments.push({
      id: 701 + place,
      sign_service_id: 31,
      eid: company.id,
      corp_name: company.company_name,
      phone: company.phoneNumber,
      status,
      lead_assign_time: unixNow() - (place * 9 + 1) * day - random.int(0, day / 2),
      lead_name: lead?.name ?? '',
      lead_tel: lead?.tel ?? '',
    })
  }
})

const assignedWith =
  (isListed: (status: number, asked: number) => boolean) =>
  ({ query, db }: { query: AssignedCompanyQuery; db: Db }) =>
    pageOf(
      db.assignments.filter(
        ({ sign_service_id, status, corp_name }) =>
          sign_service_id === Number(query.sign_service_id) &&
          isListed(status, Number(query.status)) &&
          corp_name.includes(query.corp_name ?? ''),
      ),
      query,
    )

handle(
  office.accepted,
  assignedWith((status, asked) => (asked === WAITING ? status === WAITING : status >= 20)),
)

handle(
  office.refuse,
  assignedWith((status) => status === REFUSED),
)

function findWaiting(db: Db, { id, sign_service_id }: { id: unknown; sign_service_id: unknown }) {
  const found = db.assignments.find((each) => each.id === Number(id) && each.sign_service_id === Number(sign_service_id))
  return found?.status === WAITING ? found : fail(100, '该建企已处理，请刷新后查看')
}

handle(office.refuse_corp, ({ query, member, db }) => {
  mustManage(db, member, query.sign_service_id)
  findWaiting(db, query).status = REFUSED
})

handle(service.serviceAgreeEnterprise, ({ query, member, db }) => {
  mustManage(db, member, query.sign_service_id)
  const lead = peopleOf(db, query.sign_service_id).find(({ tel }) => tel === query.tel)
  if (!lead) fail(100, '请选择业务员')
  Object.assign(findWaiting(db, query), { status: 20, lead_name: lead.name, lead_tel: lead.tel, lead_assign_time: unixNow() })
})

/** What the company has granted to customers, with who looked after it. */
const ordersOf = (db: Db, eid: number, type: number) =>
  [...new Set([...db.bids, ...db.dispatches])]
    .filter((bid) => bid.eid === eid && bid.is_use === 2 && bid.type === type)
    .map(({ id, pro_name, bid_date, bid_price }) => {
      const { staff_tel, sign_service_id } = db.dispatches.find((dispatch) => dispatch.id === id) ?? {}
      const salesman = peopleOf(db, sign_service_id).find(({ tel }) => tel === staff_tel)
      return { id, pro_name, bid_date, jlr_name: salesman?.name ?? '', bid_fee: bid_price }
    })

handle(office.accepted_info, ({ query, db }) => {
  const company = db.companies.find(({ id }) => id === Number(query.eid)) ?? fail(100, '企业不存在')
  const [first, second] = [ordersOf(db, company.id, 1), ordersOf(db, company.id, 2)]
  const found = (Number(query.type) === 2 ? second : first).filter(
    ({ pro_name, jlr_name }) => pro_name.includes(query.pro_name ?? '') && jlr_name.includes(query.jlr_name ?? ''),
  )
  const { company_name, alias_name, estiblishTime: fromTime, legalPersonName, phoneNumber } = company
  return {
    enterprise: {
      company_name,
      alias_name,
      fromTime,
      toTime: dayOf(Date.parse(fromTime) / 1000 + 30 * 365 * day),
      business_sphere: '建筑工程施工；市政公用工程施工；建筑劳务分包；建筑材料销售',
      legalPersonName,
      phoneNumber,
      email: '',
    },
    mtfile: `/images/shop/${company.id % 9}.png`,
    csfile: `/images/site/${company.id % 20}.png,/images/site/${(company.id + 1) % 20}.png`,
    bid: pageOf(found, query),
    type1: first.length,
    type2: second.length,
  }
})
