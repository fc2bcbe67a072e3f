import { endpoints } from '../../src/api/endpoints/all'
import type { RecordList } from '../../src/api/types/enterprises'
import { feeText, ofCompany } from '../cooperation/companyData'
import { companyById, rowOf } from '../cooperation/search'
import { day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { areaById } from '../places/areas'

const { company } = endpoints
const open = { guest: true } as const

type Asked = { id: unknown; page?: number }

/** A page of what one company has of a kind. */
const listed = <Row extends { eid: number }, Shown = Row>(
  rows: Row[],
  query: Asked,
  matches: (row: Row) => boolean,
  show = (row: Row) => row as unknown as Shown,
): RecordList<Shown> => ({ list: pageOf(ofCompany(rows, query.id).filter(matches).map(show), { page: query.page }) })

const byId = <Row extends { id: number }>(rows: Row[], id: unknown) => rows.find((row) => row.id === Number(id)) ?? fail(100, '记录不存在')

/** "山东省济南市"; a municipality once. */
function placeOf({ province_id, city_id }: Db['filings'][number]) {
  const pro = areaById.get(province_id)!.area_name
  const city = areaById.get(city_id)?.area_name ?? ''
  return { pro, city: city === pro ? '' : city }
}

function natureOf(db: Db, eid: number) {
  const won = ofCompany(db.wonBids, eid)
  const sums = won.map(({ winningBidAmount }) => winningBidAmount)
  const recent = [...won].sort((a, b) => b.winningDate.localeCompare(a.winningDate)).slice(0, 5)
  const recentSums = recent.map(({ winningBidAmount }) => winningBidAmount)
  const { pro, city } = placeOf(ofCompany(db.filings, eid)[0]!)
  return {
    max_amount: Math.max(...sums),
    area: pro + city,
    recent: { min: Math.min(...recentSums), max: Math.max(...recentSums) },
  }
}

const count = (rows: { eid: number }[], eid: number) => ofCompany(rows, eid).length

handle(
  company.zz_list,
  ({ query, member, db }) => {
    const found = companyById(db, query.id)
    const { id: eid, company_registered_capital, company_name } = found
    const filings = ofCompany(db.filings, eid).map(placeOf)
    const { id, alias_name, images, company_type, is_authentication, is_follow } = rowOf(db, member, found, {})
    return {
      ...listed(
        db.holdings,
        query,
        ({ qualificationName }) => qualificationName.includes(query.name ?? ''),
        ({ useFee, ...row }) => ({ ...row, useFee: String(useFee) }),
      ),
      info: {
        id,
        alias_name,
        images,
        company_type,
        is_authentication,
        is_follow,
        company_name,
        legalPersonName: found.legalPersonName,
        company_registered_capital: `${Math.round(Number(company_registered_capital) / 100) / 100}万元`,
        estiblishTime: found.estiblishTime,
        historyNames: eid % 2 ? company_name.replace('有限公司', '有限责任公司') : '',
        websiteList: eid % 3 ? `www.company-${eid}.example` : '',
        phoneNumber: found.phoneNumber,
        company_address: found.company_address,
        lat: found.lat,
        lng: found.lng,
        business_sphere: found.business_sphere,
        zbxx_num: count(db.wonBids, eid),
        zzdj_num: count(db.holdings, eid),
        qyry_num: count(db.staffCertificates, eid),
        gsxx_num: count(db.shareholders, eid) + count(db.branches, eid) + count(db.investments, eid) + count(db.registrationChanges, eid),
        cxxx_num: count(db.integrityRecords, eid),
        ryxx_num: count(db.honours, eid),
        tax_num: count(db.taxRatings, eid),
        filings_num: filings.length,
      },
      nature: natureOf(db, eid),
      filings: filings.map(({ pro, city }) => pro + city),
      yd_fee: feeText(db, eid),
    }
  },
  open,
)

handle(
  company.zb_list,
  ({ query, db }) => {
    const from = Number(query.pro_start) || 0
    const to = Number(query.pro_end) || Infinity
    return listed(
      db.wonBids,
      query,
      ({ proName, project_manager, winningDate, winningBidAmount: sum }) =>
        proName.includes(query.pro_name) &&
        project_manager.includes(query.project_manager) &&
        sum >= from &&
        sum <= to &&
        winningDate >= query.bid_begin_time &&
        winningDate <= (query.bid_end_time || '9'),
      (row) => ({ ...row, winningBidAmount: String(row.winningBidAmount) }),
    )
  },
  open,
)

handle(
  company.zb_info,
  ({ query, db }) => {
    const { id, eid, proName, proType, winningBidAmount, winningDate } = byId(db.wonBids, query.id)
    const { company_address } = companyById(db, eid)
    const won = Date.parse(winningDate) / 1000
    const start = won + 30 * day
    const end = start + (120 + (id % 20) * 30) * day
    const isDone = end < unixNow()
    const dateOf = (time: number) => new Date(time * 1000).toISOString().slice(0, 10)
    return {
      proNum: `GC${winningDate.replace(/-/g, '')}${id}`,
      proName,
      proType,
      signPlace: company_address,
      totalInvestment: `${Math.round((winningBidAmount * 1.3) / 10_000)}万元`,
      winningBidAmount: String(winningBidAmount),
      winningDate,
      tax: '9%',
      constructor: '',
      constructorLevel: '一级',
      signingDate: dateOf(won + 10 * day),
      duration: '',
      startDate: String(start),
      completionDate: String(end),
      base: proName.replace(/(市).*/, '$1'),
      add_time: won + 2 * day,
      sgts: [
        {
          name: proName,
          designUnitName: '同筑建筑设计院有限公司',
          surveyUnitName: '中勘岩土工程有限公司',
          drawingCertificateNumber: `ST${id}`,
          reviewCompletionDate: dateOf(won - 60 * day),
        },
      ],
      jgba: isDone
        ? [
            {
              name: proName,
              actualStartDate: dateOf(start),
              actualCompletionAcceptanceDate: dateOf(end),
              completionRecordNo: `JG${id}`,
              provincialCompletionRecordNo: `SJG${id}`,
            },
          ]
        : [],
    }
  },
  open,
)

handle(
  company.gs_list,
  ({ query, db }) => {
    const { id } = companyById(db, query.id)
    return {
      gudong: ofCompany(db.shareholders, id).map((holder) => ({ ...holder, amomon: String(Number.parseFloat(holder.amomon)) })),
      fenzhi: ofCompany(db.branches, id),
      duiwai: ofCompany(db.investments, id),
      biangeng: ofCompany(db.registrationChanges, id),
    }
  },
  open,
)

handle(
  company.ry_list,
  ({ query, db }) =>
    listed(
      db.staffCertificates,
      query,
      ({ humanName, type_id }) => humanName.includes(query.name) && (!query.personnel || type_id === Number(query.personnel)),
    ),
  open,
)

handle(company.ryxx_list, ({ query, db }) => listed(db.honours, query, ({ ryname }) => ryname.includes(query.name)), open)
handle(company.ryxx_info, ({ query, db }) => byId(db.honours, query.id), open)

handle(company.cx_list, ({ query, db }) => listed(db.integrityRecords, query, ({ reasons }) => reasons.includes(query.name)), open)
handle(company.cx_info, ({ query, db }) => byId(db.integrityRecords, query.id), open)

handle(company.tax_list, ({ query, db }) => listed(db.taxRatings, query, ({ grade }) => !query.grade || grade === query.grade), open)

handle(
  company.filingsList,
  ({ query, db }) => listed(db.filings, query, (row) => Object.values(placeOf(row)).join('').includes(query.name), placeOf),
  open,
)

handle(
  company.bangdan,
  ({ db }) => {
    const best = (value: (eid: number) => number) =>
      db.companies
        .map(({ id, company_name }) => ({ id, eid: id, winningUnitName: company_name, value: value(id) }))
        .sort((a, b) => b.value - a.value)
        .slice(0, 10)
        .map(({ value: _, ...row }) => row)
    return {
      rankone: best((eid) => count(db.wonBids, eid)),
      ranktwo: best((eid) => ofCompany(db.wonBids, eid).reduce((sum, { winningBidAmount }) => sum + winningBidAmount, 0)),
      rankthree: best((eid) => count(db.holdings, eid)),
    }
  },
  open,
)
