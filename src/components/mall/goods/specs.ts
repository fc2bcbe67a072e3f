import type { DeliveryMode, GoodsDetail, GoodsSpec } from '@/mall/endpoints/goods'
import { AT_BUYERS } from '../reservations/reservations'

export const deliveryModes: Record<DeliveryMode, string> = { 1: '商城配送', 2: '到店核销', 3: '门店配送' }

/** How goods can reach the buyer; who comes for a service needs nothing of it. */
export const waysOf = ({ deliveryType, reservation_type }: Pick<GoodsDetail, 'deliveryType' | 'reservation_type'>) =>
  reservation_type === AT_BUYERS ? [] : (Object.keys(deliveryModes) as DeliveryMode[]).filter((mode) => deliveryType?.includes(mode))

type WithSpecs = Pick<GoodsDetail, 'productAttr' | 'productValue'>

/** The spec of these values, one of each attribute; goods without attributes have one spec. */
export const specOf = ({ productValue }: Pick<WithSpecs, 'productValue'>, values: string[]): GoodsSpec | undefined =>
  productValue?.[values.join(',')]

/** The first spec that can be bought, else the first one. */
export function firstValues({ productAttr, productValue }: WithSpecs): string[] {
  const specs = Object.entries(productValue ?? {})
  const [name = ''] = specs.find(([, { stock }]) => stock > 0) ?? specs[0] ?? []
  return productAttr?.length ? name.split(',') : []
}

/** Is anything left with this value, whatever the other attributes are? */
export const isLeft = ({ productValue }: WithSpecs, attribute: number, value: string) =>
  Object.entries(productValue ?? {}).some(([name, { stock }]) => stock > 0 && name.split(',')[attribute] === value)

/** A number as it was typed, within what can be bought: from 1 to `most`. */
export function countIn(typed: unknown, most: number) {
  const count = parseInt(String(typed), 10) || 1
  return Math.max(1, Math.min(count, Math.max(1, most)))
}
