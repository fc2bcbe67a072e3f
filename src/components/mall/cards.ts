import type { ServiceCard } from '@/mall/endpoints/cards'

type Validity = Pick<ServiceCard, 'write_valid' | 'write_start' | 'write_end'>

export const validityOf = ({ write_valid, write_start, write_end }: Validity) =>
  ({ 1: '有效期：永久有效', 2: `有效期至：${write_end}`, 3: `有效期：${write_start}至${write_end}` })[write_valid] ?? ''

const USABLE = 1
export const isUsable = ({ status }: Pick<ServiceCard, 'status'>) => status === USABLE
