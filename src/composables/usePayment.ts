import { onHide, onShow } from '@dcloudio/uni-app'
import { onScopeDispose, ref } from 'vue'
import { ApiFailure, isRefusal, quietly, takeFailure } from '@/api/failure'
import { trackOutward } from '@/api/track'
import type { Id } from '@/api/types/values'
import { launchMiniProgram, NO_WECHAT } from '@/platform/wechat'
import { confirm, toast } from '@/utils/feedback'
import { openWebPage } from '@/utils/links'
import { withLoading } from '@/utils/loading'
import { noteTopPage } from '@/utils/navigate'
import { readStored } from '@/utils/storage'
import { forgetPayment, openPaymentsFor, rememberPayment, type OpenPayment, type Receipt } from './openPayments'
import { payables, type Payable, type PayableKind } from './payables'

/** 1 WeChat, 2 Alipay. */
export type PayMethod = 1 | 2
export const WECHAT = 1
export const ALIPAY = 2

const UNPAID = 10
const PAID = 20
const ASK_MS = 2000
/** After so many unpaid answers, or so many failures, the question ends. */
const MOST_TURNS = 3
/** By then the payment app covers the page, if it opened. */
const LEAVE_MS = 1000

interface Purchase {
  kind: PayableKind
  /** Makes the order. */
  order: () => Promise<Id>
  /** Comes back with `onPaid`, even after a new start of the app. */
  receipt: Receipt
}

interface Options {
  /** Chosen at first. */
  method?: PayMethod
  /** The user has read of it; the page leads on from here. */
  onPaid: (receipt: Receipt) => void
  onUnpaid?: () => void
  /** The server doesn't say whether it is paid. */
  onUnclear?: () => void
}

const tellUnclear = () =>
  void confirm({ content: '暂时查不到支付结果。如已付款，请勿重复支付，稍后回到本页会再次查询。', notice: true })

const payable = ({ kind }: OpenPayment): Payable => payables[kind]

const stateOf = async (payment: OpenPayment) => Number(await payable(payment).state(payment.order))

const pause = () => new Promise((resolve) => setTimeout(resolve, ASK_MS))

/** Asks until the answer is final, but not for ever; gives nothing once nobody waits for it. */
async function findEnd(payment: OpenPayment, isAwaited: () => boolean) {
  let unpaid = 0
  let failed = 0
  while (isAwaited()) {
    const state = await stateOf(payment).catch(takeFailure)
    if (state === PAID) return 'paid'
    if (state === UNPAID) unpaid++
    else if (typeof state === 'number') return 'unclear'
    else failed++
    if (unpaid === MOST_TURNS) return 'unpaid'
    if (failed === MOST_TURNS) return 'unclear'
    await pause()
  }
}

async function openMiniProgram(payment: OpenPayment) {
  const { miniProgram } = payable(payment)
  const type = miniProgram ? `&type=${miniProgram}` : ''
  trackOutward('跳转微信小程序支付', 'pay=1')
  const opened = await launchMiniProgram(
    `pages/appPay/appPay?id=${payment.order}&tk=${readStored('token')}${type}`,
  )
  if (opened.state === 'unavailable' || opened.state === 'failed') toast(NO_WECHAT)
  return opened.state === 'done'
}

/** Where Alipay takes the money; nothing when the payment is to go on in WeChat. */
async function alipayPage(payment: OpenPayment) {
  const { pay, elseWeChat } = payable(payment)
  try {
    return (await pay(payment.order)) ?? (elseWeChat ? undefined : '')
  } catch (error) {
    if (!elseWeChat || !(error instanceof ApiFailure)) throw error
  }
}

function openAlipay(address: string) {
  const opened = openWebPage(address, { name: 'alipay' })
  if (!opened) toast('请求失败，请重试')
  return opened
}

/**
 * Takes money for what the page sells. One tap makes one order and one payment. The server is asked
 * whether an item is paid when the user comes back, when the item comes up again, and before each new
 * payment of it.
 */
export function usePayment({ method: first = WECHAT, onPaid, onUnpaid, onUnclear = tellUnclear }: Options) {
  const method = ref<PayMethod>(first)
  /** From the tap until the end of the payment is known. */
  const busy = ref(false)
  let item = ''
  /** The order was there before any payment, and somebody else may pay it. */
  let standing: OpenPayment | undefined
  /** The user is away for this one. */
  let awaited: OpenPayment | undefined
  let told: OpenPayment | undefined
  let paying = false
  let visible = true
  let gone = false
  let shows = 0

  function settle(payment: OpenPayment) {
    forgetPayment(payment)
    awaited = undefined
    if (told?.kind === payment.kind && told.order === payment.order) return
    told = payment
    toast('支付成功!')
    onPaid(payment.receipt)
  }

  /** Has an earlier payment of the item gone through meanwhile? */
  async function findPaid() {
    const known = [awaited, standing].filter((payment) => payment?.item === item) as OpenPayment[]
    for (const payment of [...known, ...openPaymentsFor(item)]) {
      try {
        if ((await stateOf(payment)) !== PAID) continue
      } catch (error) {
        if (!isRefusal(error)) throw error
        // There is no such order.
        takeFailure(error)
        forgetPayment(payment)
        continue
      }
      // On another page it would be out of place; this one asks again when it shows.
      if (visible && !gone && payment.item === item) settle(payment)
      return true
    }
    return false
  }

  /** The user is back from paying. */
  async function follow(payment: OpenPayment) {
    const mine = ++shows
    const isAwaited = () => visible && !gone && mine === shows
    const end = await withLoading('正在查询订单', () => findEnd(payment, isAwaited))
    if (!end || !isAwaited()) return
    if (end === 'paid') return settle(payment)
    busy.value = false
    if (end === 'unclear') return onUnclear()
    awaited = undefined
    onUnpaid?.()
    confirm({ content: '支付未完成', notice: true })
  }

  onShow(() => {
    visible = true
    if (gone) return
    if (awaited) follow(awaited)
    else if (item && !paying) quietly(findPaid())
  })
  onHide(() => {
    visible = false
    busy.value = paying || Boolean(awaited)
  })
  onScopeDispose(() => (gone = true))

  async function begin({ kind, order, receipt }: Purchase) {
    const isOnTop = noteTopPage()
    if (await findPaid()) return true
    const payment: OpenPayment = { kind, item, receipt, order: await order(), since: Date.now() }
    const address = method.value === ALIPAY ? await alipayPage(payment) : undefined
    if (!isOnTop()) return false
    rememberPayment(payment)
    awaited = payment
    if (address === undefined ? await openMiniProgram(payment) : openAlipay(address)) return true
    forgetPayment(payment)
    awaited = undefined
    return false
  }

  return {
    method,
    busy,
    /** Says what is for sale now, and its order if there is one: a payment of it may have gone through unseen. */
    offer(next: string, order?: Omit<OpenPayment, 'item' | 'since'>) {
      item = next
      standing = order && { ...order, item, since: Date.now() }
      return quietly(findPaid())
    },
    async pay(purchase: Purchase) {
      if (busy.value) return
      busy.value = paying = true
      try {
        const isOnItsWay = await begin(purchase)
        if (!isOnItsWay) busy.value = false
        else if (awaited) setTimeout(() => visible && (busy.value = false), LEAVE_MS)
      } catch (error) {
        busy.value = false
        throw error
      } finally {
        paying = false
      }
    },
  }
}
