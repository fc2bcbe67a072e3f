import type { Promotion } from '../../../src/mall/endpoints/goods'
import { categoryNamed } from './categories'
import type { StoredGoods } from './goodsData'

/** What the mall offers on the goods of a department. */
interface StoredPromotion {
  id: number
  /** 3 takes money off, 4 gives something with the goods. */
  promotions_type: 3 | 4
  desc: string
  department: string
  /** From this sum on. */
  over: number
  off: number
  give_integral: number
}

export const promotions: StoredPromotion[] = [
  { id: 1, promotions_type: 3, desc: '满99减10', department: '安全防护', over: 99, off: 10, give_integral: 0 },
  { id: 2, promotions_type: 3, desc: '满200减30', department: '电动工具', over: 200, off: 30, give_integral: 0 },
  { id: 3, promotions_type: 3, desc: '满500减40', department: '油漆涂料', over: 500, off: 40, give_integral: 0 },
  { id: 4, promotions_type: 4, desc: '满100送积分', department: '手动工具', over: 100, off: 0, give_integral: 50 },
]

/** Those that goods take part in. */
export const promotionsOf = ({ cate_ids }: Pick<StoredGoods, 'cate_ids'>) =>
  promotions.filter(({ department }) => cate_ids.includes(categoryNamed(department).id))

export const asPromotion = ({ id, promotions_type, desc, give_integral }: StoredPromotion): Promotion => ({
  id,
  promotions_type,
  desc,
  giveProducts: [],
  giveCoupon: [],
  give_integral,
})
