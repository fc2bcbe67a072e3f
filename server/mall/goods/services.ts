import type { StoredGoods } from './goodsData'

type Kind = Pick<StoredGoods, 'product_type' | 'deliveryType'> & Partial<Pick<StoredGoods, 'reservation_type' | 'card'>>

/** What a card of benefits holds is named by its place in this list. */
interface Service extends Kind {
  name: string
  sort: string
  picture: string
  unit: string
  price: number
  attr?: [name: string, values: string[]]
}

const atStore: Kind = { product_type: 6, reservation_type: 1, deliveryType: ['2'] }
const atHome: Kind = { product_type: 6, reservation_type: 3, deliveryType: ['2'] }
const codes: Kind = { product_type: 1, deliveryType: [] }

const card = (write_times: number, days = 365): Kind => ({
  product_type: 4,
  deliveryType: ['2'],
  card: { write_times, days, benefits: [] },
})

/** What the mall sells besides goods: services to book, cards to be used up, and codes. */
export const services: Service[] = [
  { ...atStore, name: '电动工具到店检修 清洁换碳刷', sort: '到店服务', picture: 'service', unit: '次', price: 58 },
  { ...atStore, name: '激光水平仪校准 附校准记录', sort: '到店服务', picture: 'laser', unit: '次', price: 45 },
  { ...atStore, name: '安全带、防坠器年检', sort: '到店服务', picture: 'harness', unit: '件', price: 20 },
  { ...atHome, name: '工地配电箱上门检修', sort: '上门服务', picture: 'box', unit: '次', price: 168 },
  {
    ...atHome,
    name: '移动脚手架上门搭设',
    sort: '上门服务',
    picture: 'scaffold',
    unit: '次',
    price: 260,
    attr: ['高度', ['5米以内', '10米以内']],
  },
  { ...atHome, name: '屋面漏水检测 出修补方案', sort: '上门服务', picture: 'roll', unit: '次', price: 199 },
  { ...card(10), name: '工具保养次卡 十次', sort: '服务卡', picture: 'card', unit: '张', price: 398 },
  { ...card(5, 180), name: '高空作业安全检查次卡 五次', sort: '服务卡', picture: 'card-green', unit: '张', price: 480 },
  {
    product_type: 5,
    deliveryType: ['2'],
    name: '项目部无忧卡 检修、校准、年检',
    sort: '服务卡',
    picture: 'card-orange',
    unit: '张',
    price: 668,
    card: {
      write_times: 12,
      days: 365,
      benefits: [
        { place: 0, times: 4 },
        { place: 1, times: 2 },
        { place: 2, times: 4 },
        { place: 3, times: 2 },
      ],
    },
  },
  {
    ...codes,
    name: '安全员线上课程兑换码',
    sort: '卡券',
    picture: 'code',
    unit: '张',
    price: 99,
    attr: ['课程', ['安全员A证', '安全员B证', '安全员C证']],
  },
  { ...codes, name: '特种作业模拟考试月卡', sort: '卡券', picture: 'code-green', unit: '张', price: 29.9 },
]
