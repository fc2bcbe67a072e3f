import type { JobChatGroups } from '@/api/types/invitations'

/** Sorts by the place that the key has in `order`; what isn't there comes last, as it came. */
function inOrder<Key extends string, Row extends Record<Key, number>>(rows: Row[], order: number[], key: Key) {
  const place = (row: Row) => {
    const found = order.findIndex((id) => id === row[key])
    return found < 0 ? order.length : found
  }
  return [...rows].sort((a, b) => place(a) - place(b))
}

/** The groups by work type, those of the member's own province first. */
export function arrange({ list = [], job_type_order, city_order }: JobChatGroups, province?: number) {
  const areas = province ? [province, ...(city_order ?? [])] : (city_order ?? [])
  return inOrder(list ?? [], job_type_order ?? [], 'type_id').map((type) => ({
    ...type,
    city: inOrder(type.city ?? [], areas, 'area_id'),
  }))
}
