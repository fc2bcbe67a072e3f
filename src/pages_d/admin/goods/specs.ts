import type { SoldSpec, SpecsChange } from '@/mall/endpoints/soldGoods'

export type SpecField = 'price' | 'stock'

export const specFields = {
  price: { title: '修改价格', page: 'pages_d/admin/goods/specs', kind: 'amount', missing: '请输入正确的价格' },
  stock: { title: '修改库存', page: 'pages_d/admin/goods/specsStock', kind: 'count', missing: '请输入库存' },
} as const

/** What is typed for the specs, by their `unique`. */
export type Entered = Record<string, string>

export const toEdit = (specs: SoldSpec[], field: SpecField): Entered =>
  Object.fromEntries(specs.map((spec) => [spec.unique, String(spec[field] ?? '')]))

export const isSound = (entered: string, field: SpecField) => (field === 'price' ? Number(entered) > 0 : entered !== '')

/** Only what differs is sent: of the rest somebody may buy meanwhile. */
export const changesOf = (specs: SoldSpec[], entered: Entered, field: SpecField): SpecsChange['specs'] =>
  specs.filter((spec) => Number(entered[spec.unique]) !== Number(spec[field])).map(({ unique }) => ({ unique, [field]: entered[unique] }))
