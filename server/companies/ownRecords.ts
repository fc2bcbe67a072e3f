import { endpoints } from '../../src/api/endpoints/all'
import type { Endpoint } from '../../src/api/endpoint'
import type { OwnRecordFields } from '../../src/api/types/ownRecords'
import { day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { nextId } from '../core/rows'
import type { Member } from '../members/memberData'
import { officeCompany } from '../office/access'
import { areaById } from '../places/areas'
import type { OwnRow } from './ownRecordData'

const { office } = endpoints

interface Store {
  list: Endpoint
  info?: Endpoint
  add: Endpoint
  edit: Endpoint
  remove: Endpoint
  rows: (db: Db) => unknown[]
  /** What the record has besides what its row holds. */
  rest?: (row: OwnRow) => OwnRecordFields
  /** What only other pages know of a new row. */
  blank?: OwnRecordFields
  search: string | ((query: OwnRecordFields) => string)
}

const areaName = (id: unknown) => areaById.get(Number(id))?.area_name ?? ''
const regionName = ({ province_id, city_id }: OwnRecordFields) => [...new Set([areaName(province_id), areaName(city_id)])].join('')
const today = Math.floor(unixNow() / day) * day
const ban = { ban_s_time: today - 90 * day, ban_e_time: today + 275 * day }
const namesOf = (parties: unknown) => (parties as { name: string }[]).map(({ name }) => name).join('、')

const stores: Store[] = [
  {
    list: office.zbyj_list,
    info: office.zbyj_info,
    add: office.zbyj_add,
    edit: office.zbyj_edit,
    remove: office.zbyj_del,
    rows: (db) => db.wonBids,
    rest({ proName }) {
      const base = String(proName).replace(/市.*/, '市')
      return { buildCompany: `${base}城市建设投资有限公司`, base }
    },
    blank: { project_manager: '', proType: '' },
    search: 'proName',
  },
  {
    list: office.jzzz_list,
    info: office.jzzz_info,
    add: office.jzzz_add,
    edit: office.jzzz_edit,
    remove: office.jzzz_del,
    rows: (db) => db.holdings,
    rest: ({ id }) => ({ certificateNum: `D237${id}` }),
    search: 'qualificationName',
  },
  {
    list: office.ryzz_list,
    info: office.ryzz_info,
    add: office.ryzz_add,
    edit: office.ryzz_edit,
    remove: office.ryzz_del,
    rows: (db) => db.staffCertificates,
    rest: ({ id }) => ({
      practiceSealNo: `鲁137${id}`,
      cardNum: `37010219880614${(id % 9000) + 1000}`,
      effectiveTime: id % 4 ? '2028-06-30' : '0000-00-00',
    }),
    blank: { yeji: 0, detention: 0 },
    search: ({ humanName }) => (humanName === undefined ? 'registerProfession' : 'humanName'),
  },
  {
    list: office.bad_list,
    info: office.bad_info,
    add: office.bad_add,
    edit: office.bad_edit,
    remove: office.bad_del,
    rows: (db) => db.filings,
    rest: ({ id, province_id, city_id }) => ({ pro: areaName(province_id), city: areaName(city_id), date: id % 5 ? '2024-03-18' : '' }),
    search: 'keywords',
  },
  {
    list: office.zfhmd_list,
    info: office.zfhmd_info,
    add: office.zfhmd_add,
    edit: office.zfhmd_edit,
    remove: office.zfhmd_del,
    rows: (db) => db.areaBans,
    rest: (row) => ({ company_province: regionName(row), ...ban }),
    search: 'company_province',
  },
  {
    list: office.qyhmd_list,
    info: office.qyhmd_info,
    add: office.qyhmd_add,
    edit: office.qyhmd_edit,
    remove: office.qyhmd_del,
    rows: (db) => db.hostBans,
    rest: () => ban,
    search: 'host_name',
  },
  {
    list: office.qygd_list,
    add: office.enterprise_shareholder_add,
    edit: office.enterprise_shareholder_edit,
    remove: office.qygd_del,
    rows: (db) => db.shareholders,
    rest: () => ({ time: '2012-05-18' }),
    search: 'name',
  },
  {
    list: office.dwtz_list,
    add: office.dwtz_add,
    edit: office.dwtz_edit,
    remove: office.dwtz_del,
    rows: (db) => db.investments,
    rest: () => ({ orgType: '其他有限责任公司', creditCode: '', category: '建筑业', amount: '200', base: '' }),
    search: 'name',
  },
  {
    list: office.fzjg_list,
    add: office.fzjg_add,
    edit: office.fzjg_edit,
    remove: office.fzjg_del,
    rows: (db) => db.branches,
    rest: () => ({ legalPersonName: '', regCapital: '100万人民币', base: '' }),
    search: 'name',
  },
  {
    list: office.bgjl_list,
    info: office.bgjl_info,
    add: office.bgjl_add,
    edit: office.bgjl_edit,
    remove: office.bgjl_del,
    rows: (db) => db.registrationChanges,
    search: 'changeItem',
  },
  {
    list: office.enterprise_tax,
    info: office.swpj_info,
    add: office.swpj_add,
    edit: office.swpj_edit,
    remove: office.swpj_del,
    rows: (db) => db.taxRatings,
    rest: () => ({ type: '一般纳税人' }),
    search: 'evalDepartment',
  },
  {
    list: office.cxjl_list,
    info: office.cxjl_info,
    add: office.cxjl_add,
    edit: office.cxjl_edit,
    remove: office.cxjl_del,
    rows: (db) => db.integrityRecords,
    rest: () => ({ integritySubject: '' }),
    search: 'reasons',
  },
  {
    list: office.gcry_list,
    info: office.gcry_info,
    add: office.gcry_add,
    edit: office.gcry_edit,
    remove: office.gcry_del,
    rows: (db) => db.honours,
    rest: () => ({ type: 3 }),
    search: 'ryname',
  },
  {
    list: office.enterprise_judicial,
    add: office.enterprise_judicial_add,
    edit: office.enterprise_judicial_edit,
    remove: office.sffx_del,
    rows: (db) => db.executionCases,
    search: 'execCourtName',
  },
  {
    list: office.enterprise_ktannouncement,
    info: office.enterprise_ktannouncement_info,
    add: office.enterprise_ktannouncement_add,
    edit: office.enterprise_ktannouncement_edit,
    remove: office.ktgg_del,
    rows: (db) => db.hearings,
    rest: ({ plaintiff, defendant }) => ({ plaintiff_str: namesOf(plaintiff), defendant_str: namesOf(defendant) }),
    search: ({ search_type }) => ['court', 'courtroom', 'caseReason'][Number(search_type) - 1] ?? 'court',
  },
]

/** Other pages count with these. */
const numbers = ['type_id', 'province_id', 'city_id', 'useFee', 'winningBidAmount']

/** Fields as rows hold them. */
function taken({ id: _, eid: __, ...fields }: OwnRecordFields): OwnRecordFields {
  return Object.fromEntries(
    Object.entries(fields).map(([name, value]) => {
      if (numbers.includes(name)) return [name, Number(value) || 0]
      return [name, name === 'plaintiff' || name === 'defendant' ? JSON.parse(String(value)) : value]
    }),
  )
}

for (const { list, info, add, edit, remove, rows, rest = () => ({}), blank, search } of stores) {
  const shown = (row: OwnRow) => ({ ...rest(row), ...row })
  const rowsOf = (db: Db) => rows(db) as OwnRow[]
  const find = (db: Db, member: Member, { id, eid }: OwnRecordFields) => {
    const own = officeCompany(db, member, eid)
    return rowsOf(db).find((row) => row.id === Number(id) && row.eid === own.id) ?? fail(100, '记录不存在')
  }

  handle(list, ({ query, member, db }) => {
    const { id } = officeCompany(db, member, query.eid)
    const field = typeof search === 'string' ? search : search(query)
    const asked = String(query[field] ?? query.keywords ?? '')
    const own = rowsOf(db)
      .filter(({ eid }) => eid === id)
      .map(shown)
      .reverse()
    const textOf = (row: OwnRecordFields) => String(field === 'keywords' ? `${row.pro}${row.city}` : row[field])
    return pageOf(
      own.filter((row) => textOf(row).includes(asked)),
      query,
    )
  })
  if (info) handle(info, ({ query, member, db }) => shown(find(db, member, query)))
  handle(add, ({ query, member, db }) => {
    const { id: eid } = officeCompany(db, member, query.eid)
    rowsOf(db).push({ ...blank, ...taken(query), id: nextId(rowsOf(db)), eid })
    return null
  })
  handle(edit, ({ query, member, db }) => {
    Object.assign(find(db, member, query), taken(query))
    return null
  })
  handle(remove, ({ query, member, db }) => {
    rowsOf(db).splice(rowsOf(db).indexOf(find(db, member, query)), 1)
    return null
  })
}

handle(office.enterprise_info, ({ query, member, db }) => {
  const own = officeCompany(db, member, query.eid)
  return {
    regStatus: '在营',
    company_province: regionName({ ...own }),
    business_licence_address: own.company_address,
    staffNumRange: '100-499',
    type: 1,
    isMicroEnt: 0,
    fromTime: own.estiblishTime,
    toTime: '',
    legal_mobile: member.member_mobile,
    ...own,
  }
})

handle(office.enterprise_edit, ({ query, member, db }) => {
  const { id: _, eid, ...fields } = query
  Object.assign(officeCompany(db, member, eid), fields)
  return null
})
