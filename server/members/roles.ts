import { endpoints } from '../../src/api/endpoints/all'
import type { MemberRoles } from '../../src/api/types/identity'
import { handle } from '../core/handle'
import { placesOf } from '../partners/storeData'
import type { Part } from './cast'

const { me } = endpoints

const noRoles: MemberRoles = {
  is_service_staff: 0,
  is_service_shopowner: 0,
  is_legal_service: 0,
  is_manager: 0,
  is_manager_senior: 0,
  is_legal_enterprise: 0,
  is_leader: 0,
  is_shopowner: 0,
  is_kefu: 0,
}

/** What the platform has made them. */
const roles: Partial<Record<Part, Partial<MemberRoles>>> = {
  officeOwner: { is_legal_enterprise: 1 },
  serviceCentre: { is_manager: 1 },
  platformStaff: { is_kefu: 1 },
  shopkeeper: { is_shopowner: 1 },
  referrer: { is_leader: 1 },
}

handle(me.is_handler, ({ member, db }) => {
  const places = placesOf(db, member).map(({ position }) => position)
  return {
    ...noRoles,
    is_legal_service: places.includes('法人') ? 1 : 0,
    is_service_shopowner: places.includes('店长') ? 1 : 0,
    is_service_staff: places.includes('业务员') ? 1 : 0,
    ...(member.part && roles[member.part]),
  }
})
