import type { Reservation } from '@/mall/endpoints/reservations'

export const AT_BUYERS = 3

export const reservationTabs = [
  { name: '全部', status: '' },
  { name: '待服务', status: 0 },
  { name: '进行中', status: 1 },
  { name: '已完成', status: 2 },
  { name: '已取消', status: -1 },
]

export const stateOf = ({ status }: Pick<Reservation, 'status'>) => reservationTabs.find((tab) => tab.status === status)?.name ?? ''
export const placeOf = ({ reservation_type }: Pick<Reservation, 'reservation_type'>) => (reservation_type === AT_BUYERS ? '上门' : '到店')
export const timeOf = ({ reservation_time, reservation_start, reservation_end }: Reservation) =>
  `${reservation_time} ${reservation_start}~${reservation_end}`
