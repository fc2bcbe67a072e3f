import { onHide, onShow } from '@dcloudio/uni-app'
import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { ApiFailure, quietly } from '@/api/failure'
import { strike } from '@/api/ledger/lines'
import { askFor } from '@/api/ledger/questions'
import { askLoginForTap } from '@/app/session'
import { noteTopPage } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { noteOwner } from '@/storage/user'
import { centsOf, knownAmount } from '@/utils/money'
import { pause } from '@/utils/time'
import { WECHAT, type PayingPlace, type PayMethod } from './payables'
import { beginPayment, findEnd, isPaid, paymentsFor, type PaidOrder, type Payment, type Purchase, type Receipt } from './payments'
import { openPlace } from './payingPlaces'

/** By then the payment app covers the page, if it opened. */
const LEAVE_MS = 1000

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

/** Where the user stands with a purchase. */
type Stage =
  | { at: 'choosing' }
  /** They have tapped, and the payment is being prepared. */
  | { at: 'ordering' }
  /** They pay elsewhere, or are back from there and wait for the result. */
  | { at: 'away' | 'back'; payment: Payment }
  /** It leads on from here, and the page sells no second one meanwhile. */
  | { at: 'paid'; item: string }

const CHOOSING: Stage = { at: 'choosing' }

const UNPAID = '支付未完成'
const tellUnclear = () => void confirm({ content: '暂时查不到支付结果。如已付款，请勿重复支付，稍后回到本页会再次查询。', notice: true })

const inYuan = (sum: number | string | undefined) => `¥${knownAmount(sum)}`

/** What a page sells, with its order if that was there before any payment: somebody else may pay it. */
interface Sale {
  item: string
  standing?: Payment
}

const paymentsOf = ({ item, standing }: Sale) => [...(standing ? [standing] : []), ...paymentsFor(item)]

/**
 * Takes money for what the page sells, as it stood when the user tapped. One tap makes one order and
 * one payment. The server is asked whether an item is paid when the user comes back, when the item
 * comes up again, and before each new payment of it.
 */
export function usePayment(options: Options) {
  const { due, renew, isOpenEnded, onPaid, onUnpaid, onUnclear = tellUnclear } = options
  const method = ref<PayMethod>(options.method ?? WECHAT)
  const sale = shallowRef<Sale>({ item: '' })
  const stage = shallowRef<Stage>(CHOOSING)
  let isInSight = true

  const isForeign = noteOwner()
  const isSold = (item: string) => stage.value.at === 'paid' && stage.value.item === item
  /** From the tap until the end of the payment is known. */
  const busy = computed(() => ['ordering', 'back'].includes(stage.value.at) || isSold(sale.value.item))

  async function pay(purchase: Purchase) {
    if (busy.value) return
    stage.value = { at: 'ordering' }
    try {
      await withLoading('正在支付', () => buy(purchase, sale.value, method.value))
    } catch (error) {
      askLoginForTap(error)
      if (error instanceof ApiFailure && !error.told) toast(error.message)
      throw error
    } finally {
      if (stage.value.at === 'ordering') stage.value = CHOOSING
    }
  }

  async function buy(purchase: Purchase, wanted: Sale, way: PayMethod) {
    const isOnTop = noteTopPage()
    const sum = String(due() ?? '')
    if (!(await isStillToPay(wanted, sum, isOnTop))) return
    const isAgreed = await holdsSum(sum)
    if (!isOnTop()) return toast(UNPAID)
    if (!isAgreed) return

    const { payment, place } = await beginPayment(purchase, wanted.item, sum, way)
    if (isOnTop()) return place ? sendToPay(payment, place, way) : settle(payment)
    strike(payment)
    toast(place ? UNPAID : `${inYuan(sum)}支付成功`, 3000)
  }

  /** A sum of money never counts for another one. */
  const isAnother = ({ content }: Payment, sum: string) => isOpenEnded || (!sale.value.standing && centsOf(content) !== centsOf(sum))

  /** Whether no earlier payment stands in the way. */
  async function isStillToPay(wanted: Sale, sum: string, isOnTop: () => boolean) {
    for (const payment of paymentsOf(wanted)) {
      const isProven = await isPaid(payment)
      if (!isOnTop()) return false
      const wasPaid = isProven || (payment !== wanted.standing && (await askFor(payment)))
      if (wasPaid === undefined) return false
      if (!wasPaid) continue
      if (!isAnother(payment, sum)) return (settle(payment), false)
      if (!(await payAgain(payment, sum))) return false
    }
    return true
  }

  function payAgain(paid: Payment, sum: string) {
    strike(paid)
    return confirm({ content: `之前的${inYuan(paid.content)}已支付成功，还要支付${inYuan(sum)}吗？`, confirmText: '继续支付' })
  }

  /** Whether the sum that the user has read still holds. If not, the new one stands there by now. */
  async function holdsSum(sum = due()) {
    if (!renew) return true
    if (!(await renew())) return false
    if (centsOf(due()) === centsOf(sum)) return true
    toast(`需支付${inYuan(due())}，请确认后再付款`, 3000)
    return false
  }

  async function sendToPay(payment: Payment, place: NonNullable<PayingPlace>, way: PayMethod) {
    stage.value = { at: 'away', payment }
    const opening = openPlace(place, way).then((where) => {
      const isPaying = 'payment' in stage.value && stage.value.payment === payment
      if (where === 'nowhere') {
        strike(payment)
        if (isPaying) stage.value = CHOOSING
      } else if (where === 'back' && isPaying && isInSight && !busy.value) awaitEnd(payment)
    })
    // WeChat only tells when the user is back, or never.
    await Promise.race([opening, pause(LEAVE_MS)])
    if (stage.value.at === 'away') withLoading('正在支付', () => pause(LEAVE_MS))
  }

  /** The user is back from paying, or has paid without leaving. */
  async function awaitEnd(payment: Payment) {
    const back: Stage = { at: 'back', payment }
    stage.value = back
    const isOnTop = () => stage.value === back
    const end = await withLoading('正在查询订单', () => findEnd(payment, isOnTop))
    if (!end) return
    if (end === 'paid') return settle(payment)
    stage.value = end === 'unclear' ? { at: 'away', payment } : CHOOSING
    if (end === 'unclear') return onUnclear()
    onUnpaid?.()
    confirm({ content: UNPAID, notice: true })
  }

  function settle({ subject: item, paid }: Payment) {
    paymentsFor(item).forEach(strike)
    if (isSold(item)) return
    stage.value = { at: 'paid', item }
    toast('支付成功!', 2000, true)
    onPaid(paid.receipt)
  }

  /** A payment of what is for sale may have gone through unseen. On another page that is no news yet. */
  async function lookBack() {
    for (const payment of paymentsOf(sale.value)) {
      if (!(await isPaid(payment)) || !isInSight || payment.subject !== sale.value.item) continue
      if (!isOpenEnded) return settle(payment)
      tellPaid(payment)
    }
  }

  function tellPaid(payment: Payment) {
    strike(payment)
    confirm({ content: `${inYuan(payment.content)}已支付成功`, notice: true })
  }

  onShow(() => {
    if (isForeign()) return
    const isBack = !isInSight
    isInSight = true
    if ('payment' in stage.value) awaitEnd(stage.value.payment)
    else if (isBack && stage.value === CHOOSING && sale.value.item) quietly(lookBack())
  })
  onHide(() => {
    isInSight = false
    if ('payment' in stage.value) stage.value = { at: 'away', payment: stage.value.payment }
  })
  onScopeDispose(() => {
    isInSight = false
    stage.value = CHOOSING
  })

  return {
    method,
    busy,
    /** Says what is for sale now, and its order if there was one before any payment. */
    offer(item: string, paid?: PaidOrder) {
      sale.value = { item, standing: paid && { subject: item, words: '', content: '', since: 0, paid } }
      return quietly(lookBack())
    },
    /** For a promise to pay elsewhere, which begins no payment. */
    holdsSum: () => holdsSum(),
    /** The page shows what is being bought: until then no tap changes it. */
    pay,
  }
}
