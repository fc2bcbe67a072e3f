import { readRecord } from '@/api/answers'
import type { Id } from '@/api/types/values'
import { mall } from '@/mall/api'
import { noteTopPage } from '@/navigation/navigate'
import { openSheet, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { newChoice, waysToBuy, type Choice } from './choice'
import SpecSheet from './SpecSheet.vue'

/**
 * Lets the buyer choose and buy goods of a list, without leaving it; gives what was chosen. `ways` are those of the
 * sheet, `begin` changes what it begins with.
 */
export async function buyGoods(id: Id, ways?: ('cart' | 'order' | 'choose')[], begin = (_choice: Choice) => {}) {
  const isOnTop = noteTopPage()
  const goods = await withLoading('', async () => readRecord(await mall.goods.getProductDetail({ id })))
  if (!isOnTop()) return
  if (!goods) return toast('商品已下架')
  const choice = newChoice(goods)
  begin(choice)
  return (await openSheet<true>(SpecSheet, { choice, ways: ways ?? waysToBuy(goods) })) ? choice : undefined
}
