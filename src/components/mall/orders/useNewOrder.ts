import { computed, onScopeDispose, reactive, ref, type Ref } from 'vue'
import { readRecord } from '@/api/answers'
import type { ApiResponse } from '@/api/endpoint'
import { isRefusal } from '@/api/failure'
import type { Flag } from '@/api/types/values'
import { useSubmit, type Check } from '@/composables/forms/useSubmit'
import { announce } from '@/composables/records/useChanges'
import { useRecord } from '@/composables/records/useRecord'
import { useUnsaved } from '@/composables/unsaved/useUnsaved'
import type { BuyerAddress } from '@/mall/endpoints/addresses'
import type { ExtraField, OrderForm, OrderKeys, OrderPreview } from '@/mall/endpoints/orders'
import { openPage } from '@/navigation/navigate'
import type { Route } from '@/navigation/routes'
import { toast } from '@/screen/feedback'
import { checksOf, withSaved } from '../form/extraFields'
import { AT_BUYERS } from '../reservations/reservations'
import { byShop } from './byShop'

declare module '@/composables/records/useChanges' {
  interface Topics {
    /** Goods have gone from the cart into an order. */
    cart: true
  }
}

const BY_MALL = 1
const FETCHED = 2
const CODES = 1

/** What the buyer says besides the goods. */
interface Entries {
  address?: BuyerAddress
  shop?: { id: number; name: string }
  invoice?: { id: number; name: string }
  useIntegral: boolean
  mark: string
  fields: ExtraField[]
  deliveryTime: string
}

type Delivery = Pick<OrderKeys, 'addressId' | 'delivery_type' | 'store_id' | 'couponId' | 'noCoupon'>
type Said = Omit<OrderForm, keyof OrderKeys> & Pick<OrderForm, 'addressId'>

interface Server<Keys> {
  preview: (order: Keys & { useIntegral: Flag }) => Promise<ApiResponse<OrderPreview | null>>
  place: (order: Keys & Said) => Promise<ApiResponse<{ order_id: string }>>
  /** Where the way leads with the order's number. */
  placed: (order_id: string) => void
  /** Where it stands among others. */
  list: Route
  /** Tells who has gone back meanwhile where to find it. */
  notice: string
  /** For what the page asks besides. */
  checks?: () => Check[]
}

/** An order before it is placed: each choice asks the server for its price anew. `Keys` name what is ordered. */
export function useNewOrder<Keys extends Delivery>(first: Keys, server: Server<Keys>) {
  const keys = ref(first) as Ref<Keys>
  const entries = reactive<Entries>({ useIntegral: false, mark: '', fields: [], deliveryTime: '' })
  const mode = computed(() => Number(keys.value.delivery_type ?? BY_MALL))
  /** A service is done at the buyer's. */
  const isVisit = computed(() => preview.data?.reservation_type === AT_BUYERS)
  const isGoods = computed(() => !isVisit.value && preview.data?.product_type !== CODES)
  const isBrought = computed(() => isGoods.value && mode.value !== FETCHED)
  const hasAddress = computed(() => isBrought.value || isVisit.value)
  /** Stores hand over what they sell; for the mall's own goods the buyer chooses one. */
  const shops = computed(() => (isGoods.value && mode.value !== BY_MALL ? byShop(preview.data?.cartInfo ?? []) : []))

  /** What is ordered, and the fields before anything was typed. */
  let begun = ''
  let blank = '[]'
  /** Waits as long as no other order is begun: a cart that is gone leaves nothing behind. */
  const unsaved = useUnsaved(
    () => 'order',
    () => {
      const { mark, fields } = entries
      return mark.trim() || JSON.stringify(fields) !== blank ? { of: begun, mark, fields } : undefined
    },
    ['fields'],
  )
  function takeBack() {
    const { of, ...typed } = unsaved.takeBack() ?? {}
    return of === begun ? typed : {}
  }

  const preview = useRecord(
    async () => readRecord(await server.preview({ ...keys.value, useIntegral: Number(entries.useIntegral) })),
    ({ addressInfo, custom_form, deliveryType }) => {
      entries.address = addressInfo ?? undefined
      // Should it be deleted, the server is not to take another in its place.
      if (addressInfo) keys.value.addressId = addressInfo.id
      if (shops.value.length === 1 && shops.value[0]!.id) keys.value.store_id = shops.value[0]!.id
      if (!entries.fields.length) {
        const fields = withSaved(custom_form)
        blank = JSON.stringify(fields)
        Object.assign(entries, { fields, ...takeBack() })
      }
      const offered = (deliveryType ?? []).map(Number)
      if (offered.length && !offered.includes(mode.value)) change({ delivery_type: offered[0] } as Partial<Keys>)
    },
  )

  /** What stands there is the price of this very order. */
  const isPriced = computed(() => Boolean(preview.data && !preview.loading && !preview.failure))

  /** Changes what the order is made of; its price follows. */
  function change(more: Partial<Keys>) {
    keys.value = { ...keys.value, ...more }
    return preview.renew()
  }

  /** Which goods are too few by now: a refusal doesn't name them. */
  const shortage = () =>
    (preview.data?.cartInfo ?? [])
      .flatMap(({ cart_num, productInfo }) => {
        const left = Number(productInfo?.attrInfo?.stock)
        if (!(left < cart_num)) return []
        return productInfo!.store_name + (left > 0 ? `仅剩${left}件` : '已售罄')
      })
      .join('，')

  /** The price has changed, or the last piece is gone. */
  async function followRefusal() {
    if (await preview.renew()) toast(shortage(), 3000)
  }

  let order_id = ''
  let isLeft = false
  onScopeDispose(() => (isLeft = true))
  const { submit, busy, leadOn } = useSubmit(
    async () => {
      const order = {
        ...keys.value,
        addressId: hasAddress.value ? entries.address?.id : undefined,
        useIntegral: Number(entries.useIntegral),
        invoice_id: entries.invoice?.id,
        mark: entries.mark.trim(),
        custom_form: entries.fields,
        delivery_time: isBrought.value ? entries.deliveryTime : '',
        pay_price: preview.data!.pay_price,
      }
      try {
        order_id = (await server.place(order)).result?.order_id ?? ''
        announce('cart')
      } catch (error) {
        // Without an answer the goods may have gone into the order, and then have no price of their own.
        if (isRefusal(error)) followRefusal()
        throw error
      }
    },
    {
      checks: () => [
        [hasAddress.value && !entries.address, '请选择收货地址'],
        [!entries.shop && shops.value.some(({ id }) => !id), '请选择门店'],
        ...(server.checks?.() ?? []),
        ...checksOf(entries.fields),
        [!preview.isReady(), '价格还没有算好，请稍候'],
      ],
      // Each order is another one.
      unsaved: { ...unsaved, asSent: undefined },
    },
  )

  return {
    keys,
    entries,
    preview,
    isPriced,
    mode,
    isBrought,
    hasAddress,
    shops,
    busy,
    /** `isNew`: what was typed for such an order before was for somebody else. */
    begin(given: Keys & { store_name?: string }, isNew = false) {
      const { store_name, ...order } = given
      begun = JSON.stringify(order)
      if (isNew) unsaved.takeBack()
      keys.value = order as unknown as Keys
      if (Number(given.store_id)) entries.shop = { id: Number(given.store_id), name: store_name ?? '' }
      return preview.load()
    },
    change,
    async place() {
      if (!(await submit())) return
      if (isLeft) toast(server.notice, 3000)
      leadOn(0, () => (order_id ? server.placed(order_id) : void openPage(server.list, {}, { how: 'replace' })))
    },
  }
}

/** An order, whatever names what is ordered. */
export type Order = Omit<ReturnType<typeof useNewOrder>, 'keys' | 'begin'>
