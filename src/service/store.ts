import { api } from '@/api'
import { readRecord } from '@/api/answers'
import type { Store } from '@/api/types/stores'
import { openmap } from '@/composables/outside/openMap'
import { useLocStore } from '@/store/loc'

/** Where the member is, for the distance to stores; empty while unknown. */
export function ownPlace() {
  const { lng = '', lat = '' } = useLocStore().locMes?.loc ?? {}
  return { address_longitude: lng, address_latitude: lat }
}

export const readStore = async (id: number) => readRecord(await api.service.serviceInfo.post({ sign_service_id: id, ...ownPlace() }))

export const findWay = ({ address_longitude, address_latitude, address_detail, title }: Store) =>
  openmap(address_longitude, address_latitude, address_detail, title)

/** "1.2", '' for an unknown distance. */
export const kilometres = (metres: number | undefined) => (metres ? (metres / 1000).toFixed(1) : '')
