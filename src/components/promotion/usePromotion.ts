import { computed, reactive, ref, watch, type Ref } from 'vue'
import { api } from '@/api'
import { needResult } from '@/api/answers'
import { together } from '@/api/failure'
import { track } from '@/api/track'
import type { OrderArea } from '@/api/types/area'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { ALIPAY, type PayableKind, type PayMethod } from '@/composables/payment/payables'
import { usePayment } from '@/composables/payment/usePayment'
import { useRecord } from '@/composables/records/useRecord'
import { openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { getTypeByValue } from '@/utils/recruitDict'
import { ageBands, offersOf, readMessageTemplate, writeMessage, type Offer } from './offers'
import { readPromoted, type Promoted, type PromotedItem } from './promoted'

type Kind = Extract<PayableKind, 'pin' | 'massMessage'>

/** The item with all that can be bought for it, so that nothing of another one is ever paid for. */
interface ForSale extends Promoted, PromotedItem {
  offers: Record<Kind, Offer[]>
  message: string
}

interface Options {
  kinds: Kind[]
  /** Where a pin holds. */
  areas?: Readonly<Ref<OrderArea[]>>
  /** What a page of its own tells events and the page after the payment. */
  page?: () => { page_id: string; bombType: number }
  shown?: (item: ForSale) => void
}

/** The sale of a place at the top of the lists, or of a message to many workers. */
export function usePromotion({ kinds, areas, page, shown }: Options) {
  const kind = ref<Kind>(kinds[0]!)
  const chosen = reactive<Record<Kind, number>>({ pin: 0, massMessage: 0 })
  const ageBand = ref(0)
  let wanted: Promoted | undefined
  let isExchange = false

  const record = useRecord(
    async (promoted: Promoted): Promise<ForSale | undefined> => {
      const isPinned = kinds.includes('pin')
      const isSent = kinds.includes('massMessage') && promoted.occupationType !== 1
      const [item, pin, massMessage, template] = await together([
        readPromoted(promoted),
        isPinned ? offersOf.pin(promoted) : [],
        isSent ? offersOf.massMessage() : [],
        isSent ? readMessageTemplate() : '',
      ])
      return item && { ...promoted, ...item, offers: { pin, massMessage }, message: writeMessage(template, item) }
    },
    (item) => {
      chosen.pin = chosen.massMessage = 0
      if (!isExchange) trackItem(item)
      shown?.(item)
    },
  )
  const offers = computed(() => record.data?.offers[kind.value] ?? [])
  const offer = computed(() => offers.value[chosen[kind.value]])

  const tell = (event_name: string, details: object) => track({ event_name, page_id: page?.().page_id, ...details })
  const named = ({ occupationType, id }: Promoted) => (occupationType === 1 ? { worker_id: id } : { job_position_id: id })

  function trackItem({
    occupationType,
    id,
    types: [type],
    offers: {
      pin: [plan],
    },
  }: ForSale) {
    if (plan) {
      const { price, formerPrice, size } = plan
      const prices = { top_price: price, top_underline_price: formerPrice, top_duration: size }
      track({ event_name: 'top_up_option', worker_id: id, ...prices })
    }
    if (occupationType === 1) return
    track({
      event_name: 'job_position_selected',
      job_position_id: id,
      job_type_name: type?.type_name,
      job_position_type_id: type?.id,
      job_msg_price_num: getTypeByValue('people_num', type?.people_num),
    })
  }

  /** What was chosen stays chosen, as long as it is still sold. */
  async function renewPrices() {
    const sold = kind.value
    const item = record.data!
    const bought = offer.value!
    const offers = await offersOf[sold](item)
    record.data = { ...item, offers: { ...item.offers, [sold]: offers } }
    chosen[sold] = offers.findIndex(({ id, size }) => id === bought.id && size === bought.size)
    if (!offer.value) toast('价格已更新，请重新选择', 3000)
    return Boolean(offer.value)
  }

  const leadOn = useLeadOn()
  const payment = usePayment({
    due: () => offer.value?.price,
    renew: renewPrices,
    onPaid({ id, people, ...receipt }) {
      tell('spam_success', { job_position_id: id, job_msg_price_num: people })
      leadOn(2000, () => openPage('recruit/paymentSuccessful/index', receipt, { how: 'replace' }))
    },
    onUnpaid: () => tell('spam_fail', { payErrMsg: '用户取消了支付' }),
  })

  const offerNow = () => wanted && payment.offer(`${kind.value} ${wanted.occupationType === 1 ? 'resume' : 'post'} ${wanted.id}`)
  watch(kind, offerNow)

  /** Gives what makes the order, as everything stands now. */
  const orders: Record<Kind, (item: ForSale, offer: Offer) => () => Promise<number>> = {
    pin({ occupationType, id }, { id: top_id, size, price }) {
      const area_ids = areas!.value.map(({ area_id }) => area_id).join(',')
      return async () => {
        const order_type = occupationType === 1 ? 1 : 2
        const { order_id } = needResult(await api.work.top_order_commit({ top_id, area_ids, order_type, source_id: id }))
        tell('click_job_spam', { job_position_id: id, top_duration: size })
        tell('click_confirm_payment', { job_msg_price_price: price, ...named({ occupationType, id }) })
        return order_id
      }
    },
    massMessage({ id, message, types, city_text }, { id: job_msg_price_id, size, price }) {
      const { from, to } = ageBands[ageBand.value]!
      return async () => {
        const answer = await api.work.msg_create_order({
          job_msg_price_id,
          job_position_id: id,
          job_msg_order_content: message,
          job_msg_order_age_start: from,
          job_msg_order_age_end: to,
        })
        const { job_msg_order_id: order } = needResult(answer)
        tell('payment_confirm', { job_position_id: id, job_msg_price_num: size, job_msg_price_price: price })
        tell('click_job_spam', { job_position_id: id, job_type_name: types[0]?.type_name, city_text })
        return order
      }
    },
  }

  return reactive({
    record,
    kind,
    offers,
    offer,
    ageBand,
    method: payment.method,
    busy: payment.busy,
    /** In yuan; empty when there is nothing to pay for. */
    due: computed(() => (Number(offer.value?.price) ? offer.value!.price : '')),

    /** Also loads another item in place of the first. */
    load(item: Promoted, inExchange = false) {
      wanted = item
      isExchange = inExchange
      offerNow()
      return record.load(item)
    },
    choose(index: number) {
      chosen[kind.value] = index
      if (kind.value === 'pin') return
      const { size, price } = offer.value!
      tell('spam_setup', { job_msg_price_num: size, job_msg_price_price: price })
    },
    chooseAges(value: number) {
      ageBand.value = value
      tell('spam_setup', { job_msg_order_age: ageBands[value]!.text })
    },
    chooseMethod(method: PayMethod) {
      payment.method.value = method
      const event = wanted?.occupationType === 1 ? 'payment_method' : 'payment_select'
      tell(event, { payment_method: method === ALIPAY ? '支付宝' : '微信' })
    },
    buy() {
      const item = record.data
      const bought = offer.value
      if (!item || !bought || record.loading || record.failure) return
      if (kind.value === 'pin' && !areas?.value.length) return toast('请选择加急范围')
      return payment.pay({
        kind: kind.value,
        order: orders[kind.value](item, bought),
        receipt: {
          id: item.id,
          ...(kind.value === 'massMessage' && { people: bought.size }),
          occupationType: item.occupationType,
          top_price: bought.price,
          top_underline_price: bought.formerPrice,
          ...(page && { bombType: page().bombType }),
        },
      })
    },
  })
}

export type Promotion = ReturnType<typeof usePromotion>
