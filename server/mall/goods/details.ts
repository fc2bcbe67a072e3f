import { goods, type GoodsDetail } from '../../../src/mall/endpoints/goods'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { handleMall } from '../handle'
import { asGoods, asSpec } from './answers'
import { goodsById, type StoredGoods } from './goodsData'
import { collectionOf, noteVisit } from './markData'
import { asPromotion, promotionsOf } from './promotions'

const promises = [
  { name: '正品保障', desc: '所售商品均为品牌正品，假一赔十', icon: 'shield' },
  { name: '七天无理由退货', desc: '签收七天内未使用、不影响二次销售的商品可以退货', icon: 'refresh' },
  { name: '可开专票', desc: '下单时选择发票抬头，支持增值税专用发票', icon: 'file' },
].map(({ icon, ...promise }) => ({ ...promise, image: `/images/badge/${icon}.svg` }))

const description = ({ store_name, brand_name, image, params }: StoredGoods) => `<p><strong>${brand_name} ${store_name}</strong></p>
<p>为工地和项目部选品，出厂前逐批抽检，附合格证。</p><p><img src="${image}?view=site" alt=""></p>
<ul>${params.map(({ name, value }) => `<li>${name}：${value}</li>`).join('')}</ul>
<p><img src="${image}?view=close" alt=""></p><p>大批量采购可联系客服议价，可开专票。</p><p><img src="${image}?view=pack" alt=""></p>`

/** Everything about goods; whoever reads it has looked at them. */
export function detailOf(db: Db, item: StoredGoods, member: Member | null): GoodsDetail {
  if (member) noteVisit(db, member.member_id, item.id)
  return {
    ...asGoods(db, item),
    slider_image: item.slider_image,
    description: description(item),
    collect_id: member ? (collectionOf(db, member.member_id, item.id)?.id ?? 0) : 0,
    store_id: item.store_id,
    product_type: item.product_type,
    reservation_type: item.reservation_type,
    deliveryType: item.deliveryType,
    productAttr: item.attrs.map(({ name, values }) => ({ attr_name: name, attr_value: values.map((attr) => ({ attr })) })),
    productValue: Object.fromEntries(item.specs.map((spec) => [spec.suk, asSpec(spec)])),
    specs: item.params,
    ensure: promises,
    discount: item.product_type === 0 ? promotionsOf(item).map(asPromotion) : [],
  }
}

handleMall(goods.getProductDetail, ({ query, member, db }) => {
  const item = goodsById(db, query.id) ?? fail(400, '商品不存在')
  return item.is_show ? detailOf(db, item, member) : fail(400, '商品已下架')
})
