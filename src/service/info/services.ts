import type { IconName } from '@/components/icons'

/** What the platform offers at each of its centres. */
export const services: { name: string; icon: IconName; lines: string[] }[] = [
  { name: '联营合作', icon: 'shield', lines: ['线上匹配，预定建设资质'] },
  {
    name: '提供线下办公物品',
    icon: 'screen',
    lines: ['线下提供独立会议室（投影仪、茶室）', '线下提供办公电脑', '线下提供复印件、打印标书'],
  },
  { name: '建筑招聘', icon: 'helmet', lines: ['线上发布建筑各工种招聘', '发布分包工程'] },
  { name: '建筑商城', icon: 'house', lines: ['线上建材商城厂家批发，急速配送'] },
  { name: '机械租赁', icon: 'crane', lines: ['线上租赁建筑机械设备'] },
]
