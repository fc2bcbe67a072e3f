import { endpoints } from '../../src/api/endpoints/all'
import { idList } from '../core/fields'
import { handle } from '../core/handle'
import { ofCompany } from './companyData'
import { isCalled, staffIds } from './qualifications'
import { companyById } from './search'

const { company } = endpoints

handle(company.getQyzzList, ({ query, db }) => {
  const asked = idList(query.qua_type_ids)
  return ofCompany(db.holdings, companyById(db, query.id).id)
    .filter(({ qualificationName }) => isCalled(qualificationName, query.name))
    .map(({ id, qualificationName: name, type_id }) => ({ id, name, type_id, selected: asked.includes(type_id) ? 1 : 0 }))
})

handle(company.getRyzzList, ({ query, db }) => {
  const asked = staffIds(query.personnel_type_ids)
  return ofCompany(db.staffCertificates, companyById(db, query.id).id)
    .filter(({ registerProfession }) => isCalled(registerProfession, query.name))
    .map(({ registerProfession: name, type_id, detention }) => ({ name, type_id, detention, selected: asked.includes(type_id) ? 1 : 0 }))
})

handle(company.check_ban, ({ query, db }) => ({
  qy_name: query.qy_name ? ofCompany(db.hostBans, query.eid).filter(({ host_name }) => host_name === query.qy_name).length : 0,
  city: ofCompany(db.areaBans, query.eid).filter(
    ({ province_id, city_id }) => province_id === Number(query.province_id) && (!city_id || city_id === Number(query.city_id)),
  ).length,
}))

handle(company.getFeeFist, ({ query, member, db }) => {
  const earlier = ofCompany(db.bids, query.eid).filter(
    ({ member_id, is_use, id }) => member_id === member.member_id && is_use === 2 && id !== Number(query.bid),
  )
  return {
    fee_list: db.feeLadders.get(companyById(db, query.eid).id)!,
    fee_count: earlier.length,
    fee_total: String(earlier.reduce((sum, { bid_price }) => sum + Number(bid_price), 0)),
  }
})
