import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope, type EffectScope } from 'vue'
import { ApiFailure } from '@/api/failure'
import { clearHooks, runHook } from '@/testing/lifecycle'
import { answer, modal, pages, seen } from '@/testing/uni'
import { BALANCE } from './mallPayable'
import { ALIPAY, payables } from './payables'
import { usePayment } from './usePayment'

const wechat = vi.hoisted(() => ({ launchMiniProgram: vi.fn(), payInWeChat: vi.fn(), NO_WECHAT: '没有微信' }))
vi.mock('@/platform/wechat', () => wechat)

const STATE = 'job_order/order_info'
const PAY = 'job_order/order_pay'
const sent = (path: string) => seen.requests.filter(({ url }) => url.endsWith(path)).length

let page: EffectScope
let orders: number
let paid: object[]

/** A page that sells a pin of post 7. */
function openSale(method?: 1 | 2, more: Partial<Parameters<typeof usePayment>[0]> = {}) {
  clearHooks()
  page?.stop()
  page = effectScope()
  return page.run(() => {
    const payment = usePayment({ method, due: () => '9.90', onPaid: (receipt) => paid.push(receipt), ...more })
    return {
      ...payment,
      buy: () => payment.pay({ kind: 'pin', order: async () => ++orders, receipt: { top_price: '9.90' } }),
    }
  })!
}

async function leaveAndReturn() {
  await runHook('hide')
  await vi.advanceTimersByTimeAsync(5000)
  await runHook('show')
}

/** The server's answers about an order in turn; the last one stays. "-" is no answer. */
function answerStates(...states: (number | '-')[]) {
  answer(STATE, () => {
    const state = states.length > 1 ? states.shift() : states[0]
    if (state === '-') throw { errMsg: 'request:fail' }
    return { code: 200, result: { pay_status: state } }
  })
}

beforeEach(() => {
  vi.useFakeTimers()
  orders = 0
  paid = []
  pages.push('recruit/publishPay/index')
  wechat.launchMiniProgram.mockReset().mockResolvedValue({ state: 'done' })
  answer(PAY, { code: 200, result: { acc_resp_fields: { code: 'https://pay.test/1' } } })
})
afterEach(() => vi.useRealTimers())

test.each([
  ['is paid', [20], 1, []],
  ['is paid a little late', [10, '-', 10, 20], 1, []],
  ['is not paid', [10, '-', 10, 10], 0, ['支付未完成']],
  ['stays unknown', ['-'], 0, [expect.stringContaining('请勿重复支付')]],
  ['is in another state', [30], 0, [expect.stringContaining('请勿重复支付')]],
] as [string, (number | '-')[], number, string[]][])('back from WeChat, an order that %s', async (_, states, count, notices) => {
  const sale = openSale()
  sale.offer('post 7')
  await sale.buy()
  expect(wechat.launchMiniProgram).toHaveBeenCalledWith(expect.stringMatching(/^pages\/appPay\/appPay\?id=1&tk=.*&type=2$/))
  answerStates(...states)
  await leaveAndReturn()
  await vi.advanceTimersByTimeAsync(20_000)
  expect(paid).toHaveLength(count)
  expect(seen.modals).toEqual(notices)
  expect(seen.loading).toBeUndefined()
})

test('an item that was paid unseen is not sold again, even after a new start', async () => {
  answerStates(10)
  const sale = openSale(ALIPAY)
  sale.offer('post 7')
  await Promise.all([sale.buy(), sale.buy()])
  expect([orders, sent(PAY), seen.moves]).toEqual([1, 1, ['navigateTo /pages/webView/index?name=alipay']])

  pages.pop()
  const next = openSale()
  await next.offer('post 8')
  expect(paid).toEqual([])
  await next.offer('post 7')
  answerStates(20)
  await next.buy()
  expect([orders, paid]).toEqual([1, [{ top_price: '9.90' }]])

  answerStates(10)
  const later = openSale()
  await later.offer('post 7')
  await later.buy()
  expect([orders, paid.length]).toEqual([2, 1])
})

test('an order that somebody else has paid is not paid again', async () => {
  const sale = openSale()
  answerStates(10)
  await sale.offer('bid 7', { kind: 'pin', order: 7, receipt: { id: 7 } })
  answerStates(20)
  await sale.buy()
  expect([orders, paid]).toEqual([0, [{ id: 7 }]])
})

test('a fee that can still be paid is, until a payment of it has begun', async () => {
  answer('payment/getBidPayState', { code: 200, result: { pay_state: 30 } })
  const payment = usePayment({ due: () => '9.90', onPaid: () => {} })
  const fee = { kind: 'fee', order: 7, receipt: {} } as const
  await payment.offer('bid 7', fee)
  const pay = () => payment.pay({ ...fee, order: async () => 7 })
  wechat.launchMiniProgram.mockResolvedValueOnce({ state: 'unavailable' })
  await pay()
  await pay()
  await vi.advanceTimersByTimeAsync(1000)
  expect(seen.modals).toEqual([])
  await pay()
  expect([wechat.launchMiniProgram.mock.calls.length, seen.modals]).toEqual([2, ['刚才的服务费付款 ¥9.90 成功了吗？']])
})

const notFound = { code: 100, message: '订单不存在', result: null }
test.each([
  ['is not paid by now', { code: 200, result: { pay_status: 10 } }, false],
  ['is not paid by now', { code: 200, result: { pay_status: 10 } }, true],
  ["can't be asked for without a network", undefined, false],
  ['is refused, which says nothing of the money', notFound, true],
])('an order that %s is made a second time only on the word of the user', async (_, state, wasPaid) => {
  answerStates(10)
  const sale = openSale()
  sale.offer('post 7')
  await sale.buy()
  await leaveAndReturn()
  await vi.advanceTimersByTimeAsync(10_000)
  expect([sale.busy.value, seen.modals]).toEqual([false, ['支付未完成']])
  answer(STATE, () => {
    if (!state) throw { errMsg: 'request:fail The Internet connection appears to be offline.' }
    return state
  })
  modal.confirm = wasPaid
  await sale.buy()
  expect([seen.modals.at(-1), orders, paid.length]).toEqual(['刚才的置顶付款 ¥9.90 成功了吗？', wasPaid ? 1 : 2, wasPaid ? 1 : 0])
})

test('what is tapped after the button changes nothing of the payment', async () => {
  answerStates(10)
  const sale = openSale(ALIPAY)
  sale.offer('post 7')
  const bought = sale.buy()
  sale.method.value = 1
  sale.offer('post 8')
  await bought
  expect(wechat.launchMiniProgram).not.toHaveBeenCalled()
  answerStates(20)
  await openSale().offer('post 8')
  expect(paid).toEqual([])
  await openSale().offer('post 7')
  expect(paid).toHaveLength(1)
})

test('a way that pays at once leads on at once, and the item is not for sale meanwhile', async () => {
  const begin = vi.spyOn(payables.pin, 'begin').mockResolvedValue(undefined)
  answerStates(20)
  const sale = openSale()
  sale.offer('post 7')
  await sale.buy()
  await leaveAndReturn()
  await sale.buy()
  expect([orders, paid.length, begin.mock.calls.length]).toEqual([1, 1, 1])
  begin.mockRestore()
})

test('without WeChat the user hears of it, and can pay otherwise', async () => {
  wechat.launchMiniProgram.mockResolvedValue({ state: 'unavailable' })
  const sale = openSale()
  sale.offer('post 7')
  await sale.buy()
  expect([seen.toasts, sale.busy.value]).toEqual([['没有微信'], false])
  sale.method.value = ALIPAY
  await sale.buy()
  expect(seen.moves).toHaveLength(1)
})

test('a payment that is found while another page is on top waits for the return', async () => {
  answerStates(10)
  const sale = openSale()
  sale.offer('post 7')
  await sale.buy()
  const next = openSale()
  answerStates(20)
  const found = next.offer('post 7')
  await runHook('hide')
  await found
  expect(paid).toEqual([])
  await runHook('show')
  await vi.advanceTimersByTimeAsync(0)
  expect(paid).toHaveLength(1)
})

test.each([
  ['is paid by now', 20, true, '之前的¥10.00已支付成功，还要支付¥100.00吗？', 2],
  ['is paid by now', 20, false, '之前的¥10.00已支付成功，还要支付¥100.00吗？', 1],
  ['is still unknown', 30, false, '刚才的置顶付款 ¥10.00 成功了吗？', 2],
  ['was paid, as the user says', 30, true, '之前的¥10.00已支付成功，还要支付¥100.00吗？', 2],
])('a sum of money never counts for another: the one before %s, and the user is asked', async (_, state, confirm, question, made) => {
  answerStates(10)
  let due = '10.00'
  const sale = openSale(ALIPAY, { due: () => due, isOpenEnded: true })
  sale.offer('offline')
  await sale.buy()
  due = '100.00'
  answerStates(state)
  modal.confirm = confirm
  await sale.buy()
  expect([seen.modals.at(-1), orders, paid]).toEqual([question, made, []])
})

test('a sum that went through unseen is told when its page opens again', async () => {
  answerStates(10)
  const sale = openSale(ALIPAY, { isOpenEnded: true })
  sale.offer('offline')
  await sale.buy()
  answerStates(20)
  await openSale(ALIPAY, { isOpenEnded: true }).offer('offline')
  expect([seen.modals, paid]).toEqual([['¥9.90已支付成功'], []])
})

test('a price that has changed is shown before it is paid', async () => {
  let due = '51.80'
  const renew = async () => Boolean((due = '100.00'))
  const sale = openSale(ALIPAY, { due: () => due, renew })
  sale.offer('post 7')
  await sale.buy()
  expect([orders, seen.toasts]).toEqual([0, ['需支付¥100.00，请确认后再付款']])
  await sale.buy()
  expect(orders).toBe(1)
})

test.each([
  ['is taken at once', undefined, 20, '¥9.90支付成功'],
  ['would go on elsewhere', { webPage: 'https://pay.test/1' }, 10, '支付未完成'],
])('who goes back while a payment begins hears what became of it: it %s', async (_, place, state, notice) => {
  const sale = openSale()
  sale.offer('post 7')
  answerStates(state)
  const begin = vi.spyOn(payables.pin, 'begin').mockImplementation(async () => {
    pages.pop()
    page.stop()
    return place
  })
  await sale.buy()
  expect([seen.toasts, seen.moves, paid]).toEqual([[notice], [], []])
  await openSale().offer('post 7')
  expect(paid).toEqual([])
  begin.mockRestore()
})

test.each([
  ['done', 20, 1, ['支付成功!']],
  ['cancelled', 10, 0, ['取消支付']],
  ['unavailable', 10, 0, ['没有微信']],
])("WeChat's own payment ends as %s", async (state, status, count, notices) => {
  const begin = vi.spyOn(payables.pin, 'begin').mockResolvedValue({ weChat: { prepayid: 'wx1' } })
  wechat.payInWeChat.mockResolvedValue({ state })
  answerStates(status)
  const sale = openSale()
  sale.offer('post 7')
  await sale.buy()
  await vi.advanceTimersByTimeAsync(5000)
  expect([paid.length, seen.toasts, sale.busy.value]).toEqual([count, notices, count > 0])
  begin.mockRestore()
})

test.each([
  ['was taken', 20, 1],
  ['may have been taken', 10, 0],
])('money from the balance whose answer got lost %s', async (_, status, count) => {
  const begin = vi.spyOn(payables.pin, 'begin').mockRejectedValue(new ApiFailure(0, '请求失败，请重试'))
  answerStates(status)
  const sale = openSale(BALANCE as never)
  sale.offer('post 7')
  await sale.buy().catch(() => {})
  await vi.advanceTimersByTimeAsync(10)
  expect([paid.length, seen.modals]).toEqual([count, count ? [] : ['没有收到回应，置顶付款 ¥9.90 可能已经成功。请留意结果，以免重复。']])
  begin.mockRestore()
})
