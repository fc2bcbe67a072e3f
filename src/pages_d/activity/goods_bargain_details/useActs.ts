import { computed } from 'vue'
import { needResult } from '@/api/answers'
import { useTask } from '@/composables/actions/useTask'
import { mall } from '@/mall/api'
import type { Price } from '@/mall/endpoints/goods'
import { openMallLink } from '@/mall/links'
import { requireMallLogin } from '@/mall/login'
import { openPage } from '@/navigation/navigate'
import { openSheet, toast } from '@/screen/feedback'
import BargainShare from './BargainShare.vue'
import CutPopup from './CutPopup.vue'
import type { Act } from './offers'
import type { Bargain } from './useBargain'

/** What the buttons of a bargain do. */
export function useActs(bargain: Bargain) {
  const { query, detail, starter, standing, shopCode } = bargain

  async function show(price?: Price) {
    if (price === undefined) return
    const { isOwn, isClosed } = standing.value!
    const isTaken = await openSheet<boolean>(CutPopup, { price, isOwn, isClosed })
    if (isTaken) acts[isOwn ? 'invite' : 'join']()
  }

  /** Whatever became of it, the page shows how the bargain stands then. */
  const { run: takeOff, busy: isCutting } = useTask(async (work: () => Promise<Price | undefined>) => {
    try {
      const price = await work()
      return () => show(price)
    } finally {
      detail.renew()
    }
  })

  const { run: pay, busy: isPaying } = useTask(async () => {
    const { product_id: productId } = detail.data!.bargain
    const { cartId } = needResult(
      await mall.cart.prepareGoods({ productId, bargainId: query.id, cartNum: 1, uniqueId: '', combinationId: 0, secKillId: 0, new: 1 }),
    )
    return () => openPage('pages_d/goods/order_confirm/index', { new: 1, cartId })
  })

  const acts: Record<Act, () => unknown> = {
    login: requireMallLogin,
    start() {
      const {
        bargain: { num, unit_name },
        userBargainStatus,
      } = detail.data!
      if (userBargainStatus === num) toast(`该商品每人限购${num}${unit_name}`)
      else takeOff(bargain.begin)
    },
    invite() {
      const { title, small_image: picture } = detail.data!.bargain
      openSheet(BargainShare, {
        id: query.id,
        page: { address: bargain.address(), title, picture },
        starter: starter.data,
        shopCode: shopCode.value,
      })
    },
    help: () => takeOff(bargain.cut),
    join() {
      bargain.turnToOwn()
      takeOff(bargain.begin)
    },
    pay,
    home: () => openPage('pages_c/index_c/index_c', {}, { how: 'replace' }),
    more: () => openMallLink('/pages_d/activity/goods_bargain/index'),
  }

  return { act: (name?: Act) => name && acts[name](), busy: computed(() => isCutting.value || isPaying.value) }
}
