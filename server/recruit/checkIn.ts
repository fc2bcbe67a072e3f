import { endpoints } from '../../src/api/endpoints/all'
import { day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { ownRow, update } from '../core/rows'
import type { Member } from '../members/memberData'
import { newCompany } from './companyData'

const { login, work } = endpoints

const invitationLife = day

const findCompany = (db: Db, id: unknown) => db.recruitCompanies.find((company) => company.id === Number(id)) ?? fail(100, '企业不存在')

const ownCompany = (db: Db, member: Member, id: unknown) => ownRow(db.recruitCompanies, member, id, '您不是该企业的管理员')

/** One company may be read by its legal person too, who opens an invitation. */
handle(login.get_company_info, ({ query, member, db }) =>
  query.id ? findCompany(db, query.id) : db.recruitCompanies.filter((company) => company.member_id === member.member_id),
)

handle(login.check_in_step1, ({ query, member, db }) => {
  requireFields(query, { name: '企业名称不能为空' })
  const company = query.id ? ownCompany(db, member, query.id) : newCompany(db, member)
  update(company, {
    type: Number(query.type) === 2 ? 2 : 1,
    name: query.name,
    office_location: query.office_location,
    business_license: query.business_license,
    business_license_number: query.business_license_number,
    business_license_establishment_date: query.business_license_establishment_date,
    registered_capital: query.registered_capital,
    legal_name: query.legal_name,
    province_id: Number(query.province_id),
    city_id: Number(query.city_id),
    lng: String(query.lng),
    lat: String(query.lat),
  })
  return company.id
})

handle(login.check_in_step2, ({ query, member, db }) => {
  update(ownCompany(db, member, query.id), { industry: query.industry, status: 20 })
})

handle(login.check_in_step3, ({ query, member, db }) => {
  update(ownCompany(db, member, query.id), { company_size: query.company_size, status: 30 })
})

/** Answers the other companies that the same person already runs. */
handle(login.check_in_step4, ({ query, member, db }) => {
  const company = ownCompany(db, member, query.id)
  return db.recruitCompanies.filter((other) => other !== company && other.status === 50 && other.member_id === member.member_id)
})

handle(login.check_in_step5, ({ query, member, db }) => {
  const company = ownCompany(db, member, query.id)
  const isLegal = company.legal_name === query.personName
  company.status = isLegal ? 50 : 40
  company.share_time = isLegal ? 0 : unixNow() + invitationLife
  return { member_is_legal: isLegal ? 1 : 0 }
})

handle(work.legal_auth, ({ query, db }) => {
  const company = findCompany(db, query.id)
  if (company.legal_name !== query.legalPersonName) fail(100, '您不是该企业的法人')
  company.status = 50
})

handle(login.clear_check_in, ({ member, db }) => {
  db.recruitCompanies = db.recruitCompanies.filter((company) => company.member_id !== member.member_id || company.status === 50)
})
