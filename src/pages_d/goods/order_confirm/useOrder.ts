import { computed, reactive, ref } from 'vue'
import { needResult, readRecord } from '@/api/answers'
import { checksOf, withSaved } from '@/components/mall/form/extraFields'
import { useRecord } from '@/composables/useRecord'
import { useSubmit } from '@/composables/useSubmit'
import { mall } from '@/mall/api'
import { countCart } from '@/mall/cart'
import type { BuyerAddress } from '@/mall/endpoints/addresses'
import type { ExtraField, OrderKeys } from '@/mall/endpoints/orders'

const BY_MALL = 1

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

/** An order before it is placed: each choice asks the server for its price anew. */
export function useOrder(open: (order_id: string) => void) {
  const keys = ref<OrderKeys>({ cartId: '' })
  const entries = reactive<Entries>({ useIntegral: false, mark: '', fields: [], deliveryTime: '' })
  const isDelivered = computed(() => Number(keys.value.delivery_type ?? BY_MALL) === BY_MALL)

  const preview = useRecord(
    async () => readRecord(await mall.orders.getOrderConfirm({ ...keys.value, useIntegral: Number(entries.useIntegral) })),
    ({ addressInfo, custom_form }) => {
      entries.address = addressInfo ?? undefined
      if (!entries.fields.length) entries.fields = withSaved(custom_form)
    },
  )

  let order_id = ''
  const { submit, busy, leave } = useSubmit(
    async () => {
      const answer = await mall.orders.createOrder({
        ...keys.value,
        addressId: isDelivered.value ? entries.address?.id : undefined,
        useIntegral: Number(entries.useIntegral),
        invoice_id: entries.invoice?.id,
        mark: entries.mark.trim(),
        custom_form: entries.fields,
        delivery_time: entries.deliveryTime,
        pay_price: preview.data!.pay_price,
      })
      order_id = needResult(answer).order_id
      countCart()
    },
    {
      checks: () => [
        [!preview.data || preview.loading || preview.failure, '价格还没有算好，请稍候'],
        [isDelivered.value && !entries.address, '请选择收货地址'],
        [!isDelivered.value && !entries.shop, '请选择门店'],
        ...checksOf(entries.fields),
      ],
    },
  )

  return {
    keys,
    entries,
    preview,
    isDelivered,
    busy,
    begin(given: OrderKeys & { store_name?: string }) {
      const { store_name, ...order } = given
      keys.value = order
      if (Number(given.store_id)) entries.shop = { id: Number(given.store_id), name: store_name ?? '' }
      return preview.load()
    },
    /** Changes what the order is made of; its price follows. */
    change(more: Partial<OrderKeys>) {
      keys.value = { ...keys.value, ...more }
      return preview.renew()
    },
    async place() {
      if (await submit()) leave(0, () => open(order_id))
      // The price has changed, or the last piece is gone.
      else if (preview.data && !busy.value) preview.renew()
    },
  }
}
