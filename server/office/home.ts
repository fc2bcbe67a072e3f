import { endpoints } from '../../src/api/endpoints/all'
import { companyOf } from '../companies/companyData'
import { handle } from '../core/handle'

const { office } = endpoints

handle(office.index_, ({ member, db }) => {
  const own = companyOf(db, member)
  return {
    list: own ? [{ ...own, eid: own.id }] : [],
    can_see_app: !!own,
    current_info: own ? { eid: own.id } : {},
    index_daiban: own ? 3 : 0,
    menu_list: [],
  }
})
