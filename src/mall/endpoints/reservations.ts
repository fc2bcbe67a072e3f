import { get, post } from '../endpoint'

export const reservations = {
  getReservationOrderList: get('reservation/list'),
  getReservationOrderDetail: get('reservation/detail'),
  postReservationOrderCancel: post('reservation/cancel'),
  delReservationOrder: post('reservation/delete'),
  getReservationTimes: get('reservation/times'),
  postReservationOrder: post('reservation/create'),
}
