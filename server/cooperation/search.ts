import { endpoints } from '../../src/api/endpoints/all'
import type { EnterpriseQuery, EnterpriseRow } from '../../src/api/types/enterprises'
import type { Company } from '../companies/companyData'
import type { Db } from '../core/db'
import { idList, type Field } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { stateOf } from '../core/rows'
import type { Member } from '../members/memberData'
import { areaById } from '../places/areas'
import { distanceBetween, pointOf } from '../places/distance'
import { feeText, isSettled, ofCompany } from './companyData'
import { companyQualifications, staffIds, staffQualifications } from './qualifications'

const { company } = endpoints

export const companyById = (db: Db, id: unknown) => db.companies.find((each) => each.id === Number(id)) ?? fail(100, '企业不存在')

const followedBy = (db: Db, member: Member | null) => (member ? (db.followed.get(member.member_id) ?? []) : [])

export function rowOf(db: Db, member: Member | null, each: Company, { lng, lat }: { lng?: Field; lat?: Field }): EnterpriseRow {
  const here = pointOf({ lng, lat })
  return {
    id: each.id,
    company_name: each.company_name,
    alias_name: each.alias_name,
    // Some have no logo.
    images: each.id % 3 ? each.images : '',
    company_type: each.company_type,
    is_authentication: isSettled(each) ? 1 : 0,
    is_follow: followedBy(db, member).includes(each.id) ? 1 : 0,
    zb_num: ofCompany(db.wonBids, each.id).length,
    zy_num: ofCompany(db.holdings, each.id).length,
    ...(here && { distance: distanceBetween(here, [Number(each.lng), Number(each.lat)]) }),
    hz_fee: db.feeLadders
      .get(each.id)!
      .map(({ startAmount, endAmount, parentCompanyRate }) => ({ title: `${startAmount}-${endAmount}`, ratio: parentCompanyRate })),
    yd_fee: feeText(db, each.id),
  }
}

/** Of each kind that is asked for, one of the grades. */
function hasGrades(held: { type_id: number }[], asked: number[], { grades }: typeof companyQualifications) {
  const types = new Set(held.map(({ type_id }) => type_id))
  const kinds = new Map<unknown, number[]>()
  for (const id of asked) {
    const kind = grades.get(id)?.kind_id
    kinds.set(kind, [...(kinds.get(kind) ?? []), id])
  }
  return [...kinds.values()].every((ids) => ids.some((id) => types.has(id)))
}

/** "山东省_济南市" */
function hasFiled(db: Db, eid: number, place: string) {
  const [province, city] = place.split('_')
  return ofCompany(db.filings, eid).some(
    ({ province_id, city_id }) => areaById.get(province_id)!.area_name === province && (!city || areaById.get(city_id)?.area_name === city),
  )
}

function hasWon(db: Db, eid: number, query: EnterpriseQuery) {
  const from = Number(query.pro_start) || 0
  const to = Number(query.pro_end) || Infinity
  const isNarrowed = query.pro_type || query.pro_start || query.pro_end || query.bid_begin_time || query.bid_end_time
  const least = Number(query.pro_min_num) || (isNarrowed ? 1 : 0)
  return (
    least <=
    ofCompany(db.wonBids, eid).filter(
      ({ proType, winningBidAmount, winningDate }) =>
        proType.includes(query.pro_type ?? '') &&
        winningBidAmount >= from &&
        winningBidAmount <= to &&
        winningDate >= (query.bid_begin_time ?? '') &&
        winningDate <= (query.bid_end_time || '9'),
    ).length
  )
}

/** What is taken of a sum; of the smallest ones without a sum. */
const rateOf = (db: Db, eid: number, sum: Field) =>
  db.feeLadders
    .get(eid)!
    .filter(({ startAmount }) => startAmount <= (Number(sum) || 0))
    .at(-1)!.parentCompanyRate

function sorted(db: Db, found: Company[], { order, order_type, bid_price, lng, lat }: EnterpriseQuery) {
  const here = pointOf({ lng, lat })
  const keys = {
    use_fee: ({ id }: Company) => parseInt(feeText(db, id)),
    pms_fee: ({ id }: Company) => rateOf(db, id, bid_price),
    near: (each: Company) => (isSettled(each) ? 0 : 10_000) + (here ? distanceBetween(here, [Number(each.lng), Number(each.lat)]) : 0),
  }
  const direction = order_type === 'desc' ? -1 : 1
  const key = keys[order || 'near']
  return found
    .map((each) => ({ each, value: key(each) }))
    .sort((a, b) => (a.value - b.value) * direction)
    .map(({ each }) => each)
}

handle(
  company.getEnterpriselist,
  ({ query, member, db }) => {
    const names = [query.company_name, query.search_input_text].filter(Boolean) as string[]
    const found = db.companies.filter(
      (each) =>
        names.every((name) => each.company_name.includes(name)) &&
        (!query.address_ || hasFiled(db, each.id, query.address_)) &&
        (!Number(query.is_follow) || followedBy(db, member).includes(each.id)) &&
        hasGrades(ofCompany(db.holdings, each.id), idList(query.qualifications), companyQualifications) &&
        hasGrades(ofCompany(db.staffCertificates, each.id), staffIds(query.personnel), staffQualifications) &&
        hasWon(db, each.id, query),
    )
    const { data, ...rest } = pageOf(sorted(db, found, query), query)
    return { data: data.map((each) => rowOf(db, member, each, query)), ...rest, auth_num: found.filter(isSettled).length }
  },
  { guest: true },
)

handle(company.get_enterprise_detail, ({ query, member, db }) => rowOf(db, member, companyById(db, query.eid), {}))

handle(company.getFeeRateNyEid, ({ query, db }) => idList(query.eids).map((eid) => ({ eid, rate: String(rateOf(db, eid, 0)) })))

handle(company.addcollection, ({ query, member, db }) => {
  const followed = stateOf(db.followed, member, [])
  const { id } = companyById(db, query.id)
  if (!followed.includes(id)) followed.push(id)
  return null
})

handle(company.removecollection, ({ query, member, db }) => {
  db.followed.set(
    member.member_id,
    followedBy(db, member).filter((id) => id !== Number(query.id)),
  )
  return null
})
