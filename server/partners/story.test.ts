import { md5 } from 'js-md5'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Endpoint } from '../../src/api/endpoint'
import { endpoints } from '../../src/api/endpoints/all'
import { app } from '../app'
import { db, resetDb } from '../core/db'
import { settings } from '../core/settings'
import type { Part } from '../members/cast'
import { memberByPart } from '../members/memberData'
import { placesOf } from './storeData'

const { index, me, money, office } = endpoints

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() })
  resetDb()
  return () => vi.useRealTimers()
})

/** What the platform answers a member. */
async function ask(part: Part, { method, path }: Endpoint, fields: object = {}) {
  const given = { ...fields, token: memberByPart(db, part).token }
  const inAddress = method === 'GET'
  const query = inAddress ? `?${new URLSearchParams(given)}` : ''
  const headers = { vlkey: md5(Math.floor(Date.now() / 1000) + settings.VITE_SIGN_SUFFIX) }
  const response = await app.request(`/platform/mobile/${path}${query}`, {
    method,
    headers,
    body: inAddress ? undefined : JSON.stringify(given),
  })
  return response.json()
}

const cents = (sum: string) => Math.round(Number(sum) * 100)

async function incomes() {
  const own = await ask('serviceStaff', index.getVarious)
  const centre = await ask('serviceCentre', me.serviceTotal, { service_id: 31 })
  return [cents(own.result.fee), cents(centre.result.total_fee)] as const
}

const ordersOf = async (part: Part, manager_type: number, type: number) =>
  (await ask(part, index.getFeeList, { manager_type, type, page: 1, page_size: 100 })).result.data as { id: number; price: string }[]

test('an order goes from its customer to the company and to the salesman, who earns what it promised to the cent', async () => {
  const bid = db.bids.find(({ pay_state }) => pay_state === 10)!
  Object.assign(bid, { eid: 1001, sign_service_id: '31', jlr_phone: memberByPart(db, 'serviceStaff').member_mobile, bid_price: '3333333' })
  await app.request(`/pay/bid/${bid.id}`, { method: 'POST' })
  await ask('officeOwner', office.refund_price, { bid: bid.id, is_use: 2, refuse_msg: '' })
  expect((await ordersOf('serviceStaff', 5, 1)).map(({ id }) => id)).toContain(bid.id)

  await ask('serviceStaff', money.createBidResult, { id: bid.id, state: 1, images: '/images/page/5.png' })
  const [ownBefore, centreBefore] = await incomes()
  const { price } = (await ordersOf('serviceStaff', 5, 2)).find(({ id }) => id === bid.id)!
  const {
    result: { pay_num_list: due },
  } = await ask('serviceStaff', money.get_order_price_list, { bid: bid.id })
  for (const [place, { need_price }] of due.entries()) {
    const payment = { bid: bid.id, price_num: place + 1, price_amount: need_price, price_time: '2027-01-02 08:00:00' }
    expect(await ask('serviceStaff', money.confirm_order_price, payment)).toMatchObject({ code: 200 })
    expect(await incomes()).toEqual([ownBefore, centreBefore])
  }
  vi.setSystemTime(Date.now() + 120_000)
  expect(await incomes()).toEqual([ownBefore + cents(price), centreBefore + cents(price)])
  expect((await ordersOf('serviceStaff', 5, 3)).map(({ id }) => id)).toContain(bid.id)
  const {
    result: {
      data: [notice],
    },
  } = await ask('serviceStaff', index.member_msg, { member_msg_type: 2 })
  expect(notice.member_msg_url).toContain(`/incomeinfo/detail/detail?id=${bid.id}&type=5`)
})

test('a salesman who was removed can do nothing more', async () => {
  const [order] = await ordersOf('serviceStaff', 5, 1)
  const { id: staff_id, sign_service_id } = placesOf(db, memberByPart(db, 'serviceStaff'))[0]!
  await ask('serviceCentre', endpoints.service.del_staff, { sign_service_id, staff_id })
  expect(await ordersOf('serviceStaff', 5, 1)).toEqual([])
  expect(await ask('serviceStaff', money.createBidResult, { id: order!.id, state: 0 })).toMatchObject({ code: 100 })
  expect(await ask('serviceStaff', me.is_handler)).toMatchObject({ result: { is_service_staff: 0 } })
})
