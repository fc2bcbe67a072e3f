import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { readAnswer } from './readAnswer'

test('values become what the endpoint tables call them, however a server writes them', () => {
  const post = { id: '7', is_see: true, distance: '1.50', type_name: '木工', mobile: 13800000002, create_time: 1700000000 }
  const jobs = { data: [post], total: '12' }
  expect(readAnswer(jobs, 'platform', 'work', 'jobList')).toMatchObject({
    data: [{ id: 7, is_see: 1, distance: 1.5, type_name: '木工', mobile: '13800000002', create_time: 1700000000 }],
    total: 12,
  })
  expect(readAnswer([{ pid: '0', children: [{ id: '3', cate_name: 45 }] }], 'mall', 'goods', 'getProductCategory')).toMatchObject([
    { pid: 0, children: [{ id: 3, cate_name: '45' }] },
  ])
  expect(readAnswer({ is_create: '0' }, 'platform', 'index', 'is_create_position')).toMatchObject({ is_create: false })
  expect(readAnswer('31', 'platform', 'work', 'job_add')).toBe(31)
})

test.each([
  ['nothing', '', undefined],
  ['null', null, undefined],
  ['a word', 'N/A', undefined],
  ['separators', '1,523.40', 1523.4],
  ['an exponent', '1.0E-5', 0.00001],
  ['an id that a number would change', '9007199254740993', '9007199254740993'],
])('a number written as %s', (_name, distance, read) => {
  expect(readAnswer({ data: [{ distance }] }, 'platform', 'work', 'jobList')).toMatchObject({ data: [{ distance: read }] })
})

test.each([
  ['1,523.40', '1523.40', '1523.40'],
  ['1.0E-5', 0.00001, '0.00001'],
  [20, 20, '20'],
  ['N/A', undefined, ''],
  ['面议', undefined, '面议'],
])('a sum written as %s keeps its decimals', (sum, price, fee) => {
  expect(readAnswer({ now_money: sum }, 'mall', 'orders', 'getCashier')).toMatchObject({ now_money: price })
  expect(readAnswer({ data: [{ bid_amount: sum }] }, 'platform', 'company', 'usersWait')).toMatchObject({ data: [{ bid_amount: fee }] })
})

test('what is missing is missing in every spelling', () => {
  const order = { order_id: null, cartInfo: '', storeInfo: [], invoice: '' }
  expect(readAnswer(order, 'mall', 'orders', 'getOrderDetail')).toMatchObject({
    order_id: '',
    cartInfo: null,
    storeInfo: null,
    invoice: null,
  })
  expect(readAnswer({ id: 7 }, 'mall', 'orders', 'getOrderDetail')).toMatchObject({ order_id: '' })
  expect(readAnswer({}, 'mall', 'orders', 'getOrderDetail')).toEqual({})
  expect(readAnswer({ slider_image: ['a.png', ''] }, 'mall', 'goods', 'getProductDetail')).toMatchObject({ slider_image: ['a.png', ''] })
})

test('numbers are missing where a server writes an empty record', () => {
  expect(readAnswer({ price_list: { project_price_list: {} } }, 'platform', 'me', 'secondStat')).toEqual({
    price_list: expect.objectContaining({ project_price_list: undefined }),
  })
})

test('a row that holds nothing is none, nor is one of many named records', () => {
  const goods = { ensure: [null, {}, { name: '正品' }], productValue: { 红: null, 黄: { stock: '2' } } }
  expect(readAnswer(goods, 'mall', 'goods', 'getProductDetail')).toMatchObject({ ensure: [{ name: '正品' }] })
  expect(goods.productValue).toEqual({ 黄: expect.objectContaining({ stock: 2 }) })
})

const seconds = dayjs('2026-05-09 08:30:00').unix()

test.each([seconds, `${seconds}`, seconds * 1000, '2026-05-09 08:30:00'])('a time written as %s', (time) => {
  expect(readAnswer({ data: [{ create_time: time }] }, 'platform', 'work', 'jobList')).toMatchObject({ data: [{ create_time: seconds }] })
  expect(readAnswer({ _add_time: time }, 'mall', 'orders', 'getOrderDetail')).toMatchObject({ _add_time: '2026-05-09 08:30:00' })
})

test('no date is none, and a year no time', () => {
  expect(readAnswer({ data: [{ expire_time: '0000-00-00 00:00:00', create_time: '0' }] }, 'platform', 'work', 'jobList')).toMatchObject({
    data: [{ expire_time: undefined, create_time: undefined }],
  })
  expect(readAnswer({ bid_date: '0000-00-00', bid_time: 0 }, 'platform', 'company', 'getBriefInfo')).toMatchObject({
    bid_date: '',
    bid_time: '',
  })
  expect(readAnswer({ fenzhi: [{ estiblishTime: 2009 }] }, 'platform', 'company', 'gs_list')).toMatchObject({
    fenzhi: [{ estiblishTime: '2009' }],
  })
})

test('a text that may be missing is missing, so that pages have something else for it', () => {
  const contracts = { data: [{ contract_title: null, pro_name: '' }] }
  const read = { data: [{ contract_title: undefined, pro_name: undefined }] }
  expect(readAnswer(contracts, 'platform', 'company', 'special')).toMatchObject(read)
  expect(readAnswer({ data: [{ id: 1 }] }, 'platform', 'company', 'special')).toMatchObject({
    data: [expect.not.objectContaining({ pro_name: '' })],
  })
})

test('a code keeps its zeros', () => {
  expect(readAnswer({ num: '0086' }, 'platform', 'index', 'getconcat')).toMatchObject({ num: '0086' })
  expect(readAnswer({ position_id: '0086', type_id: '86' }, 'platform', 'index', 'get_relation')).toMatchObject({
    position_id: '0086',
    type_id: 86,
  })
})

test('a type of two spellings keeps both', () => {
  const order = { pay_price: '10.00', paid: '1', cartInfo: null, status: '0' }
  expect(readAnswer(order, 'mall', 'orders', 'getOrderDetail')).toMatchObject({ pay_price: '10.00', paid: 1, cartInfo: null, status: 0 })
  expect(readAnswer({ status: '0', time: '600' }, 'mall', 'orders', 'getPayState')).toMatchObject({ status: 0, time: 600 })
  expect(readAnswer({ status: 'SUCCESS' }, 'mall', 'orders', 'getPayState')).toMatchObject({ status: 'SUCCESS' })
  expect(readAnswer([{ is_like: 'false' }], 'mall', 'videos', 'videoList')).toMatchObject([{ is_like: false }])
  const post = { position: { company_id: '501', inviter_id: '', lng: '117.0200' } }
  expect(readAnswer(post, 'platform', 'work', 'getJobInfo')).toMatchObject({
    position: { company_id: 501, inviter_id: '', lng: '117.0200' },
  })
  // An open end of the pay is written as an empty text.
  const types = [{ start_salary: '300', end_salary: '' }]
  expect(readAnswer({ list: types }, 'platform', 'work', 'jobInfo')).toMatchObject({ list: [{ start_salary: 300, end_salary: '' }] })
})
