import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'

const { service } = endpoints

/** The service centres that the member works for. */
handle(service.my_sign_service_list, ({ member }) => ({
  sign_service: member.part === 'serviceCentre' ? [{ id: 31, title: '济南历下服务中心' }] : [],
  sign_service_shopowner: member.part === 'serviceCentre' ? [{ sign_service_id: 32, title: '济南高新服务中心' }] : [],
  sign_service_staff: member.part === 'serviceStaff' ? [{ sign_service_id: 31, title: '济南历下服务中心' }] : [],
  enterprise: [],
}))
