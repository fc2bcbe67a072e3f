import { deflateSync, strToU8 } from 'fflate'
import { beforeEach, expect, test } from 'vitest'
import { ApiFailure, LOGIN_CHANGED } from '@/api/failure'
import { useMallLoginStore } from '@/store/mallLogin'
import { answer, pages, seen, settled } from '@/testing/uni'
import { mall } from './api'
import { readMallPage } from './lists'

const CART = 'cart/goods/count'
const GOODS = 'product/hot_words'

beforeEach(() => {
  pages.push('pages_d/goods/goods_list/index')
  useMallLoginStore().login({ token: 'mine', time: 60 })
})

const outcome = (call: Promise<unknown>) =>
  call.then(
    () => 'done',
    (error: ApiFailure) => [error.code, error.message],
  )

test.each([
  { name: 'success', body: { status: 200, msg: 'ok', data: 1 }, ends: 'done' },
  { name: 'success, written as a text', body: { status: '200', msg: 'ok', data: 1 }, ends: 'done' },
  { name: 'a refusal in its own words', body: { status: 400, msg: '商品已下架' }, ends: [400, '商品已下架'], toast: '商品已下架' },
  { name: 'a refusal without words', body: { status: 500, msg: '' }, ends: [500, '系统错误'], toast: '系统错误' },
  { name: 'a notice', body: { status: 410010, msg: '商城维护中' }, ends: [410010, '商城维护中'], modal: '商城维护中' },
  {
    name: "a gateway's own JSON",
    body: { status: 504, msg: 'Gateway Time-out' },
    http: 504,
    ends: [0, '请求失败，请重试'],
    toast: '请求失败，请重试',
  },
  { name: 'the JSON of something else', body: { code: 1 }, ends: [0, '请求失败，请重试'], toast: '请求失败，请重试' },
  { name: 'a page instead of JSON', body: '<html>', ends: [0, '请求失败，请重试'], toast: '请求失败，请重试' },
])('$name', async ({ body, http, ends, toast, modal }) => {
  answer(CART, body, http)
  expect(await outcome(mall.cart.getCartCounts())).toEqual(ends)
  await settled()
  expect(seen.toasts).toEqual(toast ? [toast] : [])
  expect(seen.modals).toEqual(modal ? [modal] : [])
})

test('the token travels in the header alone', async () => {
  answer(CART, { status: 200, data: { count: 2 } })
  await mall.cart.getCartCounts()
  expect(seen.requests[0]).toMatchObject({ data: {}, header: { 'Authori-zation': 'Bearer mine', 'Form-type': 'routine' } })
})

test('asks for a login once for each page, and never from outside of the mall', async () => {
  answer(CART, { status: 410000 })
  const both = await Promise.all([outcome(mall.cart.getCartCounts()), outcome(mall.cart.getCartCounts())])
  expect(both).toEqual([
    [410000, '未登录'],
    [410000, '未登录'],
  ])
  expect(useMallLoginStore().isLogin).toBe(false)
  expect(seen.moves).toHaveLength(1)

  pages.splice(1)
  await outcome(mall.cart.getCartCounts())
  expect(seen.moves).toHaveLength(1)
})

test('visitors look around, also with a login that has ended', async () => {
  answer(GOODS, ({ header }: { header: Record<string, string> }) =>
    header['Authori-zation'] ? { status: 410000 } : { status: 200, data: [{ val: '安全帽' }] },
  )
  expect((await mall.goods.getHotWords()).result).toEqual([{ val: '安全帽' }])
  expect(seen.moves).toEqual([])
})

test('an answer to the buyer before tells the next one nothing', async () => {
  answer(CART, () => {
    useMallLoginStore().login({ token: 'theirs', time: 60 })
    return { status: 200, data: { count: 2 } }
  })
  expect(await outcome(mall.cart.getCartCounts())).toEqual([LOGIN_CHANGED, ''])
})

test('reads compressed answers', async () => {
  const data = Buffer.from(deflateSync(strToU8('{"count":3}'))).toString('base64')
  answer(CART, { status: 200, gzde: 1, data })
  expect((await mall.cart.getCartCounts()).result).toEqual({ count: 3 })
})

test.each([
  { name: 'a full page', result: [{}, {}], page: { rows: [{}, {}], isLast: false } },
  { name: 'a short page', result: [{}], page: { rows: [{}], isLast: true } },
  { name: 'with a count', result: { list: [{}], count: '5' }, page: { rows: [{}], total: 5 } },
  { name: 'without a list', result: { list: null, count: 0 }, page: { rows: [], total: 0 } },
  { name: 'nothing', result: null, page: { rows: [], isLast: true } },
])('a page of a list: $name', ({ result, page }) => {
  expect(readMallPage({ result }, 2)).toEqual(page)
})
