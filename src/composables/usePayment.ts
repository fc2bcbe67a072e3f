import { onHide, onShow } from '@dcloudio/uni-app'
import { onScopeDispose, ref } from 'vue'
import { ApiFailure, isRefusal, quietly, takeFailure } from '@/api/failure'
import { trackOutward } from '@/api/track'
import type { Id } from '@/api/types/values'
import { askLoginForTap } from '@/app/session'
import { launchMiniProgram, NO_WECHAT } from '@/platform/wechat'
import { confirm, toast } from '@/utils/feedback'
import { openWebPage } from '@/utils/links'
import { withLoading } from '@/utils/loading'
import { noteTopPage } from '@/utils/navigate'
import { pause } from '@/utils/time'
import { forgetPayment, isSame, openPaymentsFor, rememberPayment, type OpenPayment, type Receipt } from './openPayments'
import { payables, WECHAT, type Payable, type PayableKind, type PayingPlace, type PayMethod } from './payables'

const ASK_MS = 2000
/** After so many unpaid answers, or so many failures, the question ends. */
const MOST_TURNS = 3
/** By then the payment app covers the page, if it opened. */
const LEAVE_MS = 1000

interface Purchase {
  kind: PayableKind
  /** Makes the order. */
  order: () => Promise<Id>
  /** Where its payment goes on, when making the order has begun it. */
  begun?: () => PayingPlace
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

const stateOf = (payment: OpenPayment) => payable(payment).state(payment.order)

/** Asks until the answer is final, but not for ever; gives nothing once nobody waits for it. */
async function findEnd(payment: OpenPayment, isAwaited: () => boolean) {
  let unpaid = 0
  let failed = 0
  while (isAwaited()) {
    const state = await stateOf(payment).catch(takeFailure)
    if (state === 'paid') return 'paid'
    if (state === 'unpaid') unpaid++
    else if (typeof state === 'string') return 'unclear'
    else failed++
    if (unpaid === MOST_TURNS) return 'unpaid'
    if (failed === MOST_TURNS) return 'unclear'
    await pause(ASK_MS)
  }
}

async function openMiniProgram(path: string) {
  trackOutward('跳转微信小程序支付', 'pay=1')
  const opened = await launchMiniProgram(path)
  if (opened.state === 'unavailable' || opened.state === 'failed') toast(NO_WECHAT)
  return opened.state === 'done'
}

function openPaymentPage(address: string, method: PayMethod) {
  const opened = openWebPage(address, { name: method === 'weixin' ? 'weixin' : 'alipay' })
  if (!opened) toast('请求失败，请重试')
  return opened
}

const openPlace = (place: NonNullable<PayingPlace>, method: PayMethod) =>
  'webPage' in place ? openPaymentPage(place.webPage, method) : openMiniProgram(place.miniProgram)

/**
 * Takes money for what the page sells, as it stood when the user tapped. One tap makes one order and
 * one payment. The server is asked whether an item is paid when the user comes back, when the item
 * comes up again, and before each new payment of it.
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

  /** It leads on from here, and sells no second one meanwhile. */
  const isSold = () => Boolean(item) && told?.item === item

  function settle(payment: OpenPayment) {
    forgetPayment(payment)
    awaited = undefined
    if (told && isSame(payment, told)) return
    told = payment
    busy.value = isSold()
    toast('支付成功!', 2000, true)
    onPaid(payment.receipt)
  }

  /** Has an earlier payment of the item gone through meanwhile, or may it have? */
  async function findEarlier(wanted = item): Promise<'paid' | 'unclear' | undefined> {
    const begun = openPaymentsFor(wanted)
    const others = standing?.item === wanted && !begun.some((each) => isSame(each, standing!)) ? [standing] : []
    let found: 'unclear' | undefined
    for (const payment of [...begun, ...others]) {
      try {
        const state = await stateOf(payment)
        if (state === 'unclear' || (state === 'payable' && begun.includes(payment))) found = 'unclear'
        if (state !== 'paid') continue
      } catch (error) {
        if (!isRefusal(error)) throw error
        // There is no such order.
        takeFailure(error)
        forgetPayment(payment)
        continue
      }
      // On another page it would be out of place; this one asks again when it shows.
      if (visible && !gone && wanted === item) settle(payment)
      return 'paid'
    }
    return found
  }

  /** The user is back from paying. */
  async function follow(payment: OpenPayment) {
    const mine = ++shows
    const isOnTop = () => visible && !gone && mine === shows
    const end = await withLoading('正在查询订单', () => findEnd(payment, isOnTop))
    if (!end || !isOnTop()) return
    if (end === 'paid') return settle(payment)
    busy.value = false
    if (end === 'unclear') return onUnclear()
    awaited = undefined
    onUnpaid?.()
    confirm({ content: '支付未完成', notice: true })
  }

  onShow(() => {
    const isBack = !visible
    visible = true
    if (gone) return
    if (awaited) {
      busy.value = true
      return void follow(awaited)
    }
    if (paying) return
    busy.value = isSold()
    if (isBack && item && !isSold()) quietly(findEarlier())
  })
  onHide(() => (visible = false))
  onScopeDispose(() => (gone = true))

  /** Resolves to true when the user is on the way to pay. */
  async function begin({ kind, order, receipt, begun }: Purchase, wanted: string, way: PayMethod): Promise<true | void> {
    const isOnTop = noteTopPage()
    const earlier = await findEarlier(wanted)
    if (earlier === 'unclear' && isOnTop()) onUnclear()
    if (earlier) return
    const payment: OpenPayment = { kind, item: wanted, receipt, order: await order(), since: Date.now() }
    // Money may flow from here on, whether an answer comes or not.
    rememberPayment(payment)
    const place = begun ? begun() : await payable(payment).begin(payment.order, way).catch((error) => {
      if (isRefusal(error)) forgetPayment(payment)
      throw error
    })
    if (isOnTop()) {
      awaited = payment
      if (!place) return follow(payment)
      if (await openPlace(place, way)) return true
      awaited = undefined
    }
    if (place) forgetPayment(payment)
  }

  async function waitForLeave() {
    await pause(LEAVE_MS)
    if (visible) busy.value = isSold()
  }

  return {
    method,
    busy,
    /** Says what is for sale now, and its order if there is one: a payment of it may have gone through unseen. */
    offer(next: string, order?: Omit<OpenPayment, 'item' | 'since'>) {
      item = next
      standing = order && { ...order, item, since: Date.now() }
      busy.value = paying || isSold()
      return quietly(findEarlier())
    },
    /** The page shows what is being bought: until then no tap changes it. */
    async pay(purchase: Purchase) {
      if (busy.value) return
      busy.value = paying = true
      try {
        const isAway = await withLoading('正在支付', () => begin(purchase, item, method.value))
        if (isAway) withLoading('正在支付', waitForLeave)
        else busy.value = isSold()
      } catch (error) {
        busy.value = false
        askLoginForTap(error)
        if (error instanceof ApiFailure && !error.told) toast(error.message)
        throw error
      } finally {
        paying = false
      }
    },
  }
}
