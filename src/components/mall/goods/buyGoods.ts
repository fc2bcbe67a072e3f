import { readRecord } from '@/api/answers'
import type { Id } from '@/api/types/values'
import { mall } from '@/mall/api'
import { openSheet, toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { noteTopPage } from '@/utils/navigate'
import { newChoice } from './choice'
import SpecSheet from './SpecSheet.vue'

/** Lets the buyer choose and buy goods of a list, without leaving it. */
export async function buyGoods(id: Id) {
  const isOnTop = noteTopPage()
  const goods = await withLoading('', async () => readRecord(await mall.goods.getProductDetail({ id })))
  if (!isOnTop()) return
  if (goods) openSheet(SpecSheet, { choice: newChoice(goods) })
  else toast('商品已下架')
}
