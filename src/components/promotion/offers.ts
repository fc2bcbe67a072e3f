import { api } from '@/api'
import { readPage } from '@/api/answers'
import type { MessagePrice, TopPrice } from '@/api/types/orders'
import type { Promoted, PromotedItem } from './promoted'

/** Something that can be bought: a pin of so many days, or a message to so many workers. */
export interface Offer {
  id: number
  name: string
  /** Days or people. */
  size: number
  price: string
  formerPrice: string
}

/** "3天", "1天（24小时）" */
const pinLength = ({ top_duration, show_hour }: Pick<TopPrice, 'top_duration' | 'show_hour'>) =>
  `${top_duration}天${show_hour ? `（${Math.ceil(top_duration) * 24}小时）` : ''}`

const pinOffer = (plan: TopPrice): Offer => ({
  id: plan.top_id,
  name: pinLength(plan),
  size: plan.top_duration,
  price: plan.top_price,
  formerPrice: plan.top_underline_price,
})

const messageOffer = (price: MessagePrice): Offer => ({
  id: price.job_msg_price_id,
  name: `${price.job_msg_price_num}人`,
  size: price.job_msg_price_num,
  price: price.job_msg_price_price,
  formerPrice: price.job_msg_price_underline_price,
})

/** A length or a number of people that didn't come can't be sold. */
const isWhole = ({ size }: Offer) => size > 0

export const offersOf = {
  pin: async ({ occupationType }: Promoted) =>
    readPage(await api.work.getOrderTopConfigList({ top_type: occupationType === 1 ? 1 : 2 }))
      .rows.map(pinOffer)
      .filter(isWhole),
  massMessage: async () =>
    readPage(await api.work.get_msg_price())
      .rows.map(messageOffer)
      .filter(isWhole),
}

/** Who gets a mass message; an end of 0 is open. */
export const ageBands = [
  { value: 0, text: '16-25岁', from: 16, to: 25 },
  { value: 1, text: '26-35岁', from: 26, to: 35 },
  { value: 2, text: '36-50岁', from: 36, to: 50 },
  { value: 3, text: '50岁以上', from: 51, to: 0 },
] as const

export const readMessageTemplate = async () => (await api.common.get_dict_by_key({ key: 'job_msg_content' })).result?.config_value ?? ''

type Addressed = Partial<Pick<PromotedItem, 'city_value' | 'city_text'>> & { types?: { type_name: string }[] }

/** The message that workers get about a post. */
export const writeMessage = (template: string, { city_value, city_text, types = [] }: Addressed) =>
  template
    .replace('{area}', () => [city_value, city_text].filter(Boolean).join(''))
    .replace('{job_position_type}', () => types.map(({ type_name }) => type_name).join('、'))
