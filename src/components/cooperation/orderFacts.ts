import type { StoredOrder } from '@/api/types/cooperation'
import type { CooperationMode } from '@/api/types/enterprises'
import type { Fact } from '../FactList.vue'
import { formatMoney } from '@/utils/money'
import { readExtras } from './orderExtras'

/** An order as its pages show it. */
export interface OrderFacts {
  name: string
  place: string
  type: CooperationMode
  mode: string
  /** Only joint bidding has one. */
  date: string
  /** Yuan. */
  price: string
  files: string[]
  qualifications: string[]
  staff: string[]
  /** Its project manager must have no other project under construction. */
  isFreeWanted: boolean
  company: string
}

export const modes = { 1: '投标联营合作', 2: '施工联营合作' }

/** Of a day that isn't settled yet. */
export const UNDATED = '待定'

/** The day on which bids are opened. */
export const openingDay = (day: string | null | undefined) => day || UNDATED

const known = (...texts: (string | undefined)[]) => texts.find((text) => text && text !== '-') ?? '-'

export const placeText = (address: string | undefined, client: string | undefined) => known(address, client)

export const splitTexts = (texts: string | null | undefined) => (texts ?? '').split(',').filter((text) => text && text !== '-')

export function factsOf(order: StoredOrder): OrderFacts {
  const extras = readExtras(order.extend_text)
  return {
    name: known(order.pro_name),
    place: placeText(extras.address, order.pro_unit),
    type: order.type,
    mode: modes[order.type],
    date: openingDay(order.bid_date),
    price: order.bid_price,
    files: splitTexts(order.pro_file),
    qualifications: splitTexts(order.qualifications),
    staff: splitTexts(order.personnel),
    isFreeWanted: Number(extras.personal_no_build) === 1,
    company: known(order.company_name),
  }
}

export const projectRows = ({ name, place, type, mode, date, price, files }: OrderFacts, openFiles: () => void): Fact[] => [
  { label: '项目名称', value: name },
  { label: '项目地点', value: place },
  { label: '合作模式', value: mode },
  ...(type === 1 ? [{ label: '开标日期', value: date }] : []),
  { label: '发标金额(元)', value: formatMoney(price) || '-' },
  files.length ? { label: '招标文件', value: '查看', action: openFiles } : { label: '招标文件', value: '-' },
]

export const companyRows = ({ company, qualifications, type, staff, isFreeWanted }: OrderFacts): Fact[] => [
  { label: '建企名称', value: company },
  ...(qualifications.length ? [{ label: '建企资质', value: qualifications }] : []),
  ...(type === 1 && staff.length
    ? [
        { label: '人员资质', value: staff },
        { label: '要求项目经理无在建工程', value: isFreeWanted ? '是' : '否' },
      ]
    : []),
]
