import { endpoints } from '../../src/api/endpoints/all'
import { ofCompany } from '../cooperation/companyData'
import { handle } from '../core/handle'
import { menuOf, officeCompany, officesOf } from './access'
import { isWaiting } from './requestData'

const { office } = endpoints

handle(office.index_, ({ query, member, db }) => {
  const offices = officesOf(db, member)
  const open = offices.find(({ company }) => company.id === Number(query.eid)) ?? offices[0]
  return {
    list: offices.map(({ company: { id: eid, company_name, business_licence_number } }) => ({
      company_name,
      business_licence_number,
      eid,
    })),
    can_see_app: Boolean(open),
    current_info: open ? { eid: open.company.id } : {},
    index_daiban: open ? ofCompany(db.bids, open.company.id).filter(isWaiting).length : 0,
  }
})

handle(office.get_menu_list, ({ query, member, db }) => {
  if (!query.eid) return []
  const { id } = officeCompany(db, member, query.eid)
  return menuOf(officesOf(db, member).find(({ company }) => company.id === id)!)
})
