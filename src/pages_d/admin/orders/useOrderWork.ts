import { onShow } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { askText } from '@/components/form/askText'
import { useTask } from '@/composables/actions/useTask'
import { useSideLoad } from '@/composables/records/useSideLoad'
import type { OrderRecord, OrderRefund } from '@/mall/endpoints/orders'
import { openPage } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import type { Side } from '../sides'
import { CARD, SERVICE } from '../writeOff/wayOn'
import type { OrderWork } from './actions'
import { RETURN_ASKED } from './afterSaleActions'

interface Order extends Pick<OrderRecord, 'id' | 'order_id' | 'product_type' | 'pay_price' | 'remark' | 'verify_code'> {
  refund?: Partial<OrderRefund>[] | null
}

/** Asks for the seller's own note, and sends it; resolves to nothing when they change their mind. */
export const changeRemark = (remark: string, send: (remark: string) => Promise<{ message: string }>) =>
  askText({
    title: '订单备注',
    value: remark ?? '',
    placeholder: '请输入备注信息',
    long: true,
    maxlength: 200,
    required: '请输入备注',
    send: async (text) => toast((await send(text)).message || '备注成功'),
  })

/** Whether the shop works through an ERP, which then does what is about money and shipping. */
export function useErp(side: () => Side) {
  const isOn = ref(false)
  onShow(useSideLoad(async () => void (isOn.value = Boolean((await side().erpConfig({})).result?.open_erp))))
  return isOn
}

const byErp: OrderWork[] = ['reprice', 'refund', 'agreeReturn', 'confirmPay', 'ship']

function writeOff({ id, product_type, verify_code: code }: Order, { auth }: Side) {
  if (product_type === SERVICE) return openPage('pages_d/admin/reservation_write/index', { id, auth })
  openPage('pages_d/admin/distribution/scanning/detail/index', { auth, id, let: 1, ...(product_type !== CARD && { code }) })
}

/**
 * Carries out what those who sell tap on an order; `changed` hears of it once the server has answered. Notes and
 * refunds are those of its after-sale, where that gives a number.
 */
export function useOrderWork(side: () => Side, changed: () => void, afterSale: () => string | undefined = () => undefined) {
  const isErp = useErp(side)

  async function change(send: () => Promise<{ message: string }>, done: string) {
    try {
      toast((await withLoading('', send)).message || done)
    } finally {
      // Also when a colleague has been faster, or the answer got lost.
      changed()
    }
  }

  const openRefund = (id: string) => openPage('pages_d/admin/refund/index', { id, storeNum: side().storeNum })

  const works: Record<OrderWork, (order: Order) => unknown> = {
    async remark({ order_id, remark }) {
      const number = afterSale()
      const text = await changeRemark(remark, (remark) =>
        number ? side().remarkAfterSale({ order_id: number, remark }) : side().remark({ order_id, remark }),
      )
      if (text) changed()
    },
    async reprice({ order_id, pay_price }) {
      const price = await askText({
        title: '一键改价',
        value: String(pay_price),
        placeholder: '请输入金额',
        amount: true,
        required: '请输入正确的金额',
      })
      if (price) await change(() => side().reprice({ order_id, price }), '改价成功')
    },
    async confirmPay({ order_id }) {
      const isPaid = await confirm({ title: '确认付款', content: '确认该订单用户已付款', confirmText: '确认' })
      if (isPaid) await change(() => side().confirmOfflinePay({ order_id }), '已确认付款')
    },
    remind: ({ order_id }) => change(() => side().remindSupplier({ order_id }), '已提醒发货'),
    refund: ({ order_id }) => openRefund(afterSale() ?? order_id),
    agreeReturn: ({ order_id, refund }) =>
      openRefund(refund?.find(({ refund_type }) => refund_type === RETURN_ASKED)?.order_id ?? order_id),
    ship: ({ order_id }) => openPage('pages_d/admin/delivery/index', { id: order_id, storeNum: side().storeNum }),
    track: ({ order_id }) => openPage('pages_d/admin/logistics/index', { orderId: order_id }),
    writeOff: (order) => writeOff(order, side()),
  }

  const { run } = useTask(async (work: OrderWork, order: Order) => {
    if (isErp.value && byErp.includes(work)) toast('商城已接入ERP，请在ERP系统中操作')
    else await works[work](order)
  })
  return run
}
