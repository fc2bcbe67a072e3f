import { api } from '@/api'
import { OWN_PROJECT, type Project } from './project'

/** Does the company refuse this client, or the region of a public tender? */
export async function isBarred(eid: number, { company_type, pro_unit, pro_province_id, pro_city_id }: Project) {
  const subject = company_type === OWN_PROJECT ? { qy_name: pro_unit } : { province_id: pro_province_id, city_id: pro_city_id }
  const { result: bans } = await api.company.check_ban.post({ eid, ...subject })
  return Number(bans?.qy_name) >= 1 || Number(bans?.city) >= 1
}

export const BARRED = '因黑名单限制，此建企无法资质合作，请选择其他建企'
