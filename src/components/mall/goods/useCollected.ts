import { ref, watch } from 'vue'
import { useToggle } from '@/composables/actions/useToggle'
import { mall } from '@/mall/api'
import type { GoodsDetail } from '@/mall/endpoints/goods'
import { requireMallLogin } from '@/mall/login'

/** Whether the buyer has the goods in their collection, and a tap that changes it. */
export function useCollected(goods: () => GoodsDetail | undefined) {
  const isCollected = ref(false)
  /** Names the entry in the collection, once it is known. */
  let entry: number | undefined
  watch(
    goods,
    (now) => {
      entry = now?.collect_id
      isCollected.value = Boolean(entry)
    },
    { immediate: true },
  )

  async function putIn(id: number) {
    entry = undefined
    entry = (await mall.collections.collectAdd({ ids: [id], category: 'product' })).result?.ids?.[0]
  }

  async function takeOut(id: number) {
    const known = entry ?? (await mall.goods.getProductDetail({ id })).result?.collect_id
    entry = undefined
    if (known) await mall.collections.collectDel({ ids: [known], category: 'product' })
  }

  const toggle = useToggle()
  function collect() {
    const { id } = goods()!
    if (!requireMallLogin()) return
    toggle(
      id,
      !isCollected.value,
      (on) => (isCollected.value = on),
      (on) => (on ? putIn(id) : takeOut(id)),
    )
  }

  return { isCollected, collect }
}
