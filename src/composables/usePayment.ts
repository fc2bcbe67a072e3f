import { onHide, onShow } from '@dcloudio/uni-app'
import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { ApiFailure, isRefusal, quietly } from '@/api/failure'
import type { Id } from '@/api/types/values'
import { askLoginForTap } from '@/app/session'
import { confirm, toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { centsOf, knownAmount } from '@/utils/money'
import { noteTopPage } from '@/utils/navigate'
import { pause } from '@/utils/time'
import { forgetPayment, isSame, rememberPayment, type OpenPayment, type Receipt } from './begunPayments'
import { payables, WECHAT, type Payable, type PayableKind, type PayingPlace, type PayMethod } from './payables'
import { openPlace } from './payingPlaces'
import { findEarlier, findEnd, type Sale } from './paymentEnds'

/** By then the payment app covers the page, if it opened. */
const LEAVE_MS = 1000

interface Purchase {
  kind: PayableKind
  /** Makes the order, at the price that the user has read. */
  order: (sum: string) => Promise<Id>
  /** Where its payment goes on, when making the order has begun it. */
  begun?: () => PayingPlace
  /** Comes back with `onPaid`, even after a new start of the app. */
  receipt: Receipt
}

interface Options {
  /** Chosen at first. */
  method?: PayMethod
  /** The sum that stands on the screen. */
  due: () => number | string | undefined
  /** Reads it anew, and resolves to whether it could: for a sum that may change while the page is open. */
  renew?: () => Promise<boolean>
  /** Takes any sum, and sells no item: an earlier payment counts for itself alone. */
  isOpenEnded?: boolean
  /** The user has read of it; the page leads on from here. */
  onPaid: (receipt: Receipt) => void
  onUnpaid?: () => void
  /** The server doesn't say whether it is paid. */
  onUnclear?: () => void
}

/** Where the page stands with its payment. */
type Stage =
  | { at: 'counter' }
  /** What the tap has set off is under way. */
  | { at: 'till' }
  /** The user pays elsewhere, or is back from there. */
  | { at: 'away' | 'back'; payment: OpenPayment }
  /** It leads on from here, and sells no second one meanwhile. */
  | { at: 'sold'; item: string }
  /** The user has left it for good. */
  | { at: 'left' }

const COUNTER: Stage = { at: 'counter' }

const UNPAID = '支付未完成'
const tellUnclear = () =>
  void confirm({ content: '暂时查不到支付结果。如已付款，请勿重复支付，稍后回到本页会再次查询。', notice: true })

const inYuan = (sum: number | string | undefined) => `¥${knownAmount(sum)}`

/**
 * Takes money for what the page sells, as it stood when the user tapped. One tap makes one order and
 * one payment. The server is asked whether an item is paid when the user comes back, when the item
 * comes up again, and before each new payment of it.
 */
export function usePayment(options: Options) {
  const { due, renew, isOpenEnded, onPaid, onUnpaid, onUnclear = tellUnclear } = options
  const method = ref<PayMethod>(options.method ?? WECHAT)
  const sale = shallowRef<Sale>({ item: '' })
  const stage = shallowRef<Stage>(COUNTER)
  let isInSight = true

  const isLeft = () => stage.value.at === 'left'
  const isSold = (item: string) => stage.value.at === 'sold' && stage.value.item === item
  /** From the tap until the end of the payment is known. */
  const busy = computed(() => ['till', 'back'].includes(stage.value.at) || isSold(sale.value.item))

  const turn = (next: Stage) => void (isLeft() || (stage.value = next))

  function settle(payment: OpenPayment) {
    forgetPayment(payment)
    if (isSold(payment.item)) return
    turn({ at: 'sold', item: payment.item })
    toast('支付成功!', 2000, true)
    onPaid(payment.receipt)
  }

  /** On another page the news would be out of place; this one asks again when it shows. */
  function settleEarlier(payment: OpenPayment) {
    if (!isInSight || isLeft() || payment.item !== sale.value.item) return
    if (!isOpenEnded) return settle(payment)
    forgetPayment(payment)
    confirm({ content: `${inYuan(payment.sum)}已支付成功`, notice: true })
  }

  async function lookBack() {
    const earlier = await findEarlier(sale.value)
    if (earlier?.end === 'paid') settleEarlier(earlier.payment)
  }

  /** The user is back from paying. */
  async function follow(payment: OpenPayment) {
    const mine: Stage = { at: 'back', payment }
    turn(mine)
    const isOnTop = () => stage.value === mine
    const end = await withLoading('正在查询订单', () => findEnd(payment, isOnTop))
    if (!end) return
    if (end === 'paid') return settle(payment)
    turn(end === 'unclear' ? { at: 'away', payment } : COUNTER)
    if (end === 'unclear') return onUnclear()
    onUnpaid?.()
    confirm({ content: UNPAID, notice: true })
  }

  onShow(() => {
    const isBack = !isInSight
    isInSight = true
    if ('payment' in stage.value) follow(stage.value.payment)
    else if (isBack && stage.value === COUNTER && sale.value.item) quietly(lookBack())
  })
  onHide(() => {
    isInSight = false
    if ('payment' in stage.value) turn({ at: 'away', payment: stage.value.payment })
  })
  onScopeDispose(() => turn({ at: 'left' }))

  /** Whether no earlier payment stands in the way. */
  async function isForSale(wanted: Sale, sum: string, isOnTop: () => boolean) {
    const earlier = await findEarlier(wanted)
    if (!earlier) return true
    const { end, payment } = earlier
    if (isOpenEnded && isOnTop()) {
      if (end === 'paid') forgetPayment(payment)
      const content = `之前的${inYuan(payment.sum)}${end === 'paid' ? '已支付成功' : '暂时查不到支付结果'}，还要支付${inYuan(sum)}吗？`
      return confirm({ content, confirmText: '继续支付' })
    }
    if (end === 'paid') settleEarlier(payment)
    else if (isOnTop()) onUnclear()
    return false
  }

  /** Whether the sum that the user has read still holds. If not, the new one stands there by now. */
  async function holdsSum(sum = due()) {
    if (!renew) return true
    if (!(await renew())) return false
    if (centsOf(due()) === centsOf(sum)) return true
    toast(`需支付${inYuan(due())}，请确认后再付款`, 3000)
    return false
  }

  /** The user went back while the money was on its way. */
  async function tellOfEnd(payment: OpenPayment) {
    const end = await findEnd(payment)
    if (end !== 'unclear') forgetPayment(payment)
    const ends = { paid: `${inYuan(payment.sum)}支付成功`, unpaid: UNPAID, unclear: '暂时查不到支付结果，请勿重复支付' }
    toast(ends[end!], 3000)
  }

  async function openTill(payment: OpenPayment, place: NonNullable<PayingPlace>, way: PayMethod) {
    turn({ at: 'away', payment })
    const opening = openPlace(place, way).then((where) => {
      const isPaying = 'payment' in stage.value && isSame(stage.value.payment, payment)
      if (where === 'nowhere') {
        forgetPayment(payment)
        if (isPaying) turn(COUNTER)
      } else if (where === 'back' && isPaying && isInSight && !busy.value) follow(payment)
    })
    // WeChat only tells when the user is back, or never.
    await Promise.race([opening, pause(LEAVE_MS)])
    if (stage.value.at === 'away') withLoading('正在支付', () => pause(LEAVE_MS))
  }

  async function begin({ kind, order, receipt, begun }: Purchase, wanted: Sale, way: PayMethod) {
    const isOnTop = noteTopPage()
    const sum = String(due() ?? '')
    if (!(await isForSale(wanted, sum, isOnTop))) return
    const isRight = await holdsSum(sum)
    if (!isOnTop()) return toast(UNPAID)
    if (!isRight) return

    const payment: OpenPayment = { kind, item: wanted.item, sum, receipt, order: await order(sum), since: Date.now() }
    // Money may flow from here on, whether an answer comes or not.
    rememberPayment(payment)
    const payable: Payable = payables[kind]
    const place = begun ? begun() : await payable.begin(payment.order, way).catch((error) => {
      if (isRefusal(error)) forgetPayment(payment)
      throw error
    })
    if (isOnTop()) return place ? openTill(payment, place, way) : follow(payment)
    if (place) forgetPayment(payment)
    if (isLeft()) return place ? toast(UNPAID) : tellOfEnd(payment)
  }

  return {
    method,
    busy,
    /** Says what is for sale now, and its order if there is one: a payment of it may have gone through unseen. */
    offer(item: string, order?: Pick<OpenPayment, 'kind' | 'order' | 'receipt'>) {
      sale.value = { item, standing: order && { ...order, item, sum: '', since: Date.now() } }
      return quietly(lookBack())
    },
    /** For a promise to pay elsewhere, which begins no payment. */
    holdsSum: () => holdsSum(),
    /** The page shows what is being bought: until then no tap changes it. */
    async pay(purchase: Purchase) {
      if (busy.value) return
      const mine: Stage = { at: 'till' }
      turn(mine)
      try {
        await withLoading('正在支付', () => begin(purchase, sale.value, method.value))
      } catch (error) {
        askLoginForTap(error)
        if (error instanceof ApiFailure && !error.told) toast(error.message)
        throw error
      } finally {
        if (stage.value === mine) turn(COUNTER)
      }
    },
  }
}
