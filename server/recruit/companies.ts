import { endpoints } from '../../src/api/endpoints/all'
import { day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { handle } from '../core/handle'
import { ownRow, update } from '../core/rows'
import type { Member } from '../members/memberData'

const { company, work } = endpoints

const ownCompany = (db: Db, member: Member, id: unknown) => ownRow(db.recruitCompanies, member, id, '企业不存在')

const forbidden = ['赌', '贷款', '刷单', '博彩', '中介费']

/** Code 0 means that the text holds the words in `msg`. */
handle(work.check_green, ({ query }) => {
  const found = forbidden.filter((word) => String(query.text).includes(word))
  return { code: found.length ? 0 : 1, msg: found.join('、') }
})

const invitationLife = day

/** Sharing the invitation again gives the legal person another day. */
handle(work.update_share_time, ({ query, member, db }) => {
  const own = ownCompany(db, member, query.id)
  update(own, { share_time: unixNow() + invitationLife, share_num: own.share_num + 1 })
})

const edited = ['logo', 'office_location', 'company_info', 'industry', 'company_size', 'city_id', 'province_id', 'lat', 'lng']

handle(company.edit_company, ({ query, member, db }) => {
  const own = ownCompany(db, member, query.id)
  update(own, Object.fromEntries(Object.entries(query).filter(([field]) => edited.includes(field))))
})
