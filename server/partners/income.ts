import { endpoints } from '../../src/api/endpoints/all'
import type { IncomeQuery } from '../../src/api/types/serviceWork'
import type { Db } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import type { Member } from '../members/memberData'
import { type Earning, earningsIn, ledgerOf, allIn, sumOf } from './incomeData'
import { identitiesOf } from './orders'
import { placesOf } from './storeData'

const { common, index, me, service } = endpoints

const BY_PROJECT = 1
const pricesOf = (rows: Earning[]) => sumOf(rows.map(({ price }) => price))

/** The whole period at once. */
function incomeOf(db: Db, ledger: string, query: Partial<IncomeQuery>, partner: 'company_name' | 'title') {
  const list = earningsIn(db, ledger, query, (row) => (Number(query.type) === BY_PROJECT ? row.pro_name : row[partner]))
  return { fee: pricesOf(allIn(db, ledger)), count_fee: pricesOf(list), list }
}

function mustWorkAt(db: Db, member: Member, store: unknown) {
  if (!placesOf(db, member, store).length) fail(100, '您不是该门店的员工')
}

function mustOwn(db: Db, { member_id }: Member, eid: unknown) {
  if (!db.companies.some((company) => company.id === Number(eid) && company.member_id === member_id)) fail(100, '您没有该企业的权限')
}

handle(me.serviceTotal, ({ query, member, db }) => {
  if ('eid' in query) mustOwn(db, member, query.eid)
  else mustWorkAt(db, member, query.service_id)
  const kinds = [1, 2, 3, 4, 5]
  const ledgers = kinds.map((kind) => ('eid' in query ? ledgerOf('company', query.eid, kind) : ledgerOf('store', query.service_id, kind)))
  return { total_fee: pricesOf(ledgers.flatMap((ledger) => allIn(db, ledger))) }
})

/** The first centre sends invoices to the platform. */
handle(me.serviceList, ({ query, member, db }) => {
  mustWorkAt(db, member, query.service_id)
  const ledger = ledgerOf('store', query.service_id, query.income_type)
  const rows = earningsIn(db, ledger, query, (row) => (Number(query.type) === 1 ? row.name : row.pro_name))
  return {
    fee: pricesOf(allIn(db, ledger)),
    count_fee: pricesOf(rows),
    list: pageOf(rows, query),
    types: Number(query.service_id) === 31 ? 1 : 0,
  }
})

handle(service.invoice, ({ query, member, db }) => {
  requireFields(query, { invoice_url: '请上传发票' })
  const rows = db.earnings.filter(({ bid, jiesuan, ledger }) => {
    const [owner, store] = ledger.split(' ')
    return bid === Number(query.bid) && jiesuan === Number(query.price_num) && owner === 'store' && placesOf(db, member, store).length
  })
  if (!rows.length) fail(100, '收益不存在')
  if (rows.some(({ issued_time }) => issued_time)) fail(100, '发票已开具，不可修改')
  for (const row of rows) row.invoice_url = [row.invoice_url, query.invoice_url].filter(Boolean).join(',')
})

handle(me.meGetServiceList, ({ query, member, db }) => {
  mustOwn(db, member, query.eid)
  return incomeOf(db, ledgerOf('company', query.eid, Number(query.sign_service_type) === 2 ? 5 : 4), query, 'title')
})

handle(index.getManagerLead, ({ query, member, db }) => {
  if (query.eid) mustOwn(db, member, query.eid)
  const ledger = query.eid ? ledgerOf('company', query.eid, 3) : ledgerOf('member', member.member_id, 3)
  return incomeOf(db, ledger, query, 'company_name')
})

handle(index.getServiceList, ({ query, member, db }) => incomeOf(db, ledgerOf('member', member.member_id, 4), query, 'title'))

/** Of a salesman what they have looked after, of others the managers whom they have invited. */
handle(index.getVarious, ({ query, member, db }) =>
  incomeOf(db, ledgerOf('member', member.member_id, identitiesOf(db, member).includes(5) ? 7 : 6), query, 'title'),
)

handle(index.getManager, ({ query, member, db }) => {
  const ledger = ledgerOf('member', member.member_id, 2)
  const list = earningsIn(db, ledger, { year: query.year }, () => '')
  const all = allIn(db, ledger)
  const partsOf = (rows: Earning[]) => rows.flatMap(({ price, service_fee }) => [price, service_fee])
  return {
    fee: sumOf(partsOf(all)),
    contract_fee: pricesOf(all),
    service_fee: sumOf(all.map(({ service_fee }) => service_fee)),
    count_fee: sumOf(partsOf(list)),
    list,
  }
})

handle(common.bankCardComplete, ({ member, db }) => ({
  check: Number(db.bankCards.some(({ member_id }) => member_id === member.member_id)),
}))
