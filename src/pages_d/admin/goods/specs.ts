import type { SoldSpec, SpecsChange } from '@/mall/endpoints/soldGoods'

export type SpecField = 'price' | 'stock'

export const specFields = {
  price: { title: '修改价格', page: 'pages_d/admin/goods/specs', kind: 'amount', missing: '请输入正确的价格' },
  stock: { title: '修改库存', page: 'pages_d/admin/goods/specsStock', kind: 'count', missing: '请输入库存' },
} as const

/** One spec while its price or its stock is edited. */
export interface EditedSpec extends SoldSpec {
  entered: string
}

export const toEdit = (spec: SoldSpec, field: SpecField): EditedSpec => ({ ...spec, entered: String(spec[field] ?? '') })

export const isSound = ({ entered }: EditedSpec, field: SpecField) => (field === 'price' ? Number(entered) > 0 : entered !== '')

/** Only what differs is sent: of the rest somebody may buy meanwhile. */
export const changesOf = (specs: EditedSpec[], field: SpecField): SpecsChange['specs'] =>
  specs.filter((spec) => Number(spec.entered) !== Number(spec[field])).map(({ unique, entered }) => ({ unique, [field]: entered }))
