import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { takeFailure } from '@/api/failure'
import type { Id } from '@/api/types/values'
import { ownPhone } from '@/components/recruit/ownPhone'
import type { OrderSource } from './orderRequest'

/** For what a page can do without. */
export const ifKnown = <Answer>(work: Promise<Answer>) => work.catch((error): undefined => void takeFailure(error))

export const readOwnPhone = async () => (await ifKnown(ownPhone())) ?? ''

export async function readFees({ eid }: OrderSource, bid: Id) {
  const fees = await ifKnown(api.company.getFeeFist.post({ eid, bid }))
  return fees && readRecord(fees)
}

/** What the company's service costs, in yuan; empty when the server doesn't say. */
export async function readPrice({ eid, qua_ids, project: { type } }: OrderSource) {
  const { result } = await api.company.get_order_price.post({ eid, qua_ids, type })
  return String(result?.order_price ?? '')
}

/** The company's own records that the project can have. */
export async function readRecords({ eid: id, qua_ids: qua_type_ids }: OrderSource) {
  const held = await ifKnown(api.company.getQyzzList.post({ id, qua_type_ids }))
  return (held?.result ?? [])
    .filter(({ selected }) => selected === 1)
    .map((record) => record.id)
    .join(',')
}

/** The kinds of staff that the project can have, as far as the company has somebody free. */
export async function readFreeStaff({ eid: id, per_type_ids: personnel_type_ids }: OrderSource, bid: Id) {
  const staff = await ifKnown(api.company.getRyzzList.post({ id, personnel_type_ids, bid }))
  const free = (staff?.result ?? []).filter(({ detention, name, selected }) => detention === 0 && name && selected === 1)
  return [...new Set(free.map(({ type_id }) => type_id))].join(',')
}
