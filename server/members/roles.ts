import { endpoints } from '../../src/api/endpoints/all'
import type { MemberRoles } from '../../src/api/types/identity'
import { handle } from '../core/handle'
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

const roles: Partial<Record<Part, Partial<MemberRoles>>> = {
  officeOwner: { is_legal_enterprise: 1 },
  serviceCentre: { is_legal_service: 1, is_service_shopowner: 1, is_manager: 1 },
  serviceStaff: { is_service_staff: 1 },
  platformStaff: { is_kefu: 1 },
  shopkeeper: { is_shopowner: 1 },
  referrer: { is_leader: 1 },
}

handle(me.is_handler, ({ member }) => ({ ...noRoles, ...(member.part && roles[member.part]) }))
