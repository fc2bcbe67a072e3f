import { readRecord } from '@/api/answers'
import type { Id } from '@/api/types/values'
import { mall } from '@/mall/api'
import { openSheet, toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { noteTopPage } from '@/utils/navigate'
import { newChoice } from './choice'
import SpecSheet from './SpecSheet.vue'

/** Lets the buyer choose and buy goods of a list, without leaving it. `ways` are those of the sheet; gives what was chosen. */
export async function buyGoods(id: Id, ways?: ('cart' | 'order' | 'choose')[]) {
  const isOnTop = noteTopPage()
  const goods = await withLoading('', async () => readRecord(await mall.goods.getProductDetail({ id })))
  if (!isOnTop()) return
  if (!goods) return toast('商品已下架')
  const choice = newChoice(goods)
  return (await openSheet<true>(SpecSheet, { choice, ways })) ? choice : undefined
}
