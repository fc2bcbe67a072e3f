import type { GoodsLabel } from '../../../src/mall/endpoints/goods'

const blue = { color: '#0658e5', bg_color: '#eaf1fe', border_color: '' }
const red = { color: '#e23a2b', bg_color: '#fff1ef', border_color: '' }

export const labels: (Required<Omit<GoodsLabel, 'icon'>> & { id: number })[] = [
  { id: 1, label_name: '国标认证', ...blue },
  { id: 2, label_name: '整机保修', ...blue },
  { id: 3, label_name: '环保认证', ...blue },
  { id: 4, label_name: '当日发货', ...blue },
  { id: 5, label_name: '工地爆款', ...red },
  { id: 6, label_name: '送货上楼', ...blue },
]

export const promotionLabel = (label_name: string): GoodsLabel => ({ label_name, ...red })
