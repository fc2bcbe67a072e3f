import type { SoldOrdersQuery } from '@/mall/endpoints/soldOrders'

export type Filters = Required<Pick<SoldOrdersQuery, 'date' | 'pay_type' | 'source'>> & { type: string }

export const noFilters = (): Filters => ({ date: '', pay_type: '', source: '', type: '' })

interface Group {
  name: keyof Filters
  title: string
  options: { value: string; text: string }[]
  /** Only for who sees the orders of all stores. */
  ofAdmin?: boolean
}

const all = { value: '', text: '全部' }

export const groups: Group[] = [
  {
    name: 'date',
    title: '按下单时间',
    options: [
      all,
      { value: 'today', text: '今天' },
      { value: 'yesterday', text: '昨天' },
      { value: 'lately7', text: '最近7天' },
      { value: 'lately30', text: '最近30天' },
      { value: 'month', text: '本月' },
    ],
  },
  {
    name: 'pay_type',
    title: '按支付方式',
    options: [
      all,
      { value: 'weixin', text: '微信支付' },
      { value: 'alipay', text: '支付宝' },
      { value: 'yue', text: '余额支付' },
      { value: 'offline', text: '线下支付' },
    ],
  },
  {
    name: 'source',
    title: '按订单来源',
    options: [all, { value: 'mall', text: '商城自营' }, { value: 'store', text: '门店' }],
    ofAdmin: true,
  },
  {
    name: 'type',
    title: '按订单类型',
    options: [
      all,
      { value: '0', text: '普通订单' },
      { value: '1', text: '秒杀订单' },
      { value: '2', text: '砍价订单' },
      { value: '3', text: '拼团订单' },
      { value: '4', text: '积分兑换' },
      { value: '11', text: '卡项订单' },
    ],
  },
]
