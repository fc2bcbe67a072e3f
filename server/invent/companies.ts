import type { EnterpriseInfo } from '../../src/api/types/enterprises'
import type { Random } from '../core/random'
import { inventCreditCode } from './creditCodes'
import { inventDate } from './dates'
import { inventPerson, type Person } from './people'
import { inventSpot } from './spots'

/** Each company of the credit records has a word of its own. */
export const companyWords = [
  '岳峙',
  '沐川',
  '齐垒',
  '朗禾',
  '恒筑',
  '鼎岩',
  '宏桉',
  '泰垚',
  '盛嵘',
  '远砥',
  '铭砼',
  '华榫',
  '瑞垣',
  '衡桥',
  '德沣',
  '中屹',
  '广垣',
  '众砺',
  '万矩',
  '启栋',
  '安磐',
  '同矩',
  '博墨',
  '固垒',
  '嘉梁',
  '天榫',
  '立垚',
  '永磐',
  '鑫砺',
  '百砺',
  '匠禾',
  '锐桁',
  '云砚',
  '峻远',
  '砥舟',
  '岱工',
  '景垣',
  '沣禾',
  '澜筑',
  '璟岳',
  '拓垒',
  '楚矩',
  '赣岭',
  '禹筑',
  '闽磐',
  '承桁',
  '锦栋',
  '陇石',
  '远桁',
  '沪榫',
  '湘垚',
  '桂栋',
  '滇峦',
  '昱岩',
  '晋砼',
  '燕矩',
  '津桁',
  '豫垒',
  '越砺',
  '昊梁',
  '翊筑',
  '卓垣',
  '凌栋',
  '融砼',
]

/** What other companies are called. */
const otherWords = [
  '泰和',
  '铭诚',
  '华匠',
  '瑞丰',
  '金桥',
  '德润',
  '广厦',
  '众信',
  '万筑',
  '启航',
  '同创',
  '博远',
  '固邦',
  '嘉业',
  '天工',
  '立信',
  '永固',
  '鑫磊',
  '百川',
  '众匠',
  '锐诚',
]

/** The end of the full name, that of the short name, and the industry. */
const trades = [
  ['建设工程', '建工', '建筑工程'],
  ['建设集团', '建设', '建筑工程'],
  ['建筑劳务', '劳务', '建筑工程'],
  ['市政工程', '市政', '市政路桥'],
  ['路桥工程', '路桥', '市政路桥'],
  ['水利工程', '水利', '水利电力'],
  ['机电安装', '机电', '机电安装'],
  ['消防工程', '消防', '机电安装'],
  ['装饰工程', '装饰', '装饰装修'],
  ['钢结构工程', '钢构', '钢结构'],
  ['园林绿化工程', '园林', '园林绿化'],
] as const

/** Some write out all that they do. */
const longTrades: Record<string, string> = {
  沐川: '市政公用与生态环境治理工程总承包集团有限责任公司',
  宏桉: '房屋建筑与机电设备安装工程总承包股份有限公司',
  众信: '建筑装修装饰与园林古建筑工程设计施工有限公司',
}

type Shown =
  | 'company_name'
  | 'alias_name'
  | 'images'
  | 'company_type'
  | 'legalPersonName'
  | 'phoneNumber'
  | 'company_registered_capital'
  | 'estiblishTime'
  | 'company_address'
  | 'lng'
  | 'lat'

export interface CompanyRecord extends Pick<EnterpriseInfo, Shown> {
  business_licence_number: string
  /** Picture of the licence. */
  business_license: string
  industry: string
  province_id: number
  city_id: number
  area_id: number
}

interface Known {
  word?: string
  legalPerson?: Pick<Person, 'name' | 'phone'>
}

/** A construction company in a city. */
export function inventCompany(random: Random, city: string, known: Known = {}): CompanyRecord {
  const { word = random.pick(otherWords), legalPerson = inventPerson(random, city) } = known
  const spot = inventSpot(random, city)
  const [trade, shortTrade, industry] = random.pick(trades)
  const name = `${city.replace(/市$/, '')}${word}${longTrades[word] ?? `${trade}有限公司`}`
  return {
    company_name: name,
    alias_name: word + shortTrade,
    images: `/images/company/logo.svg?name=${encodeURIComponent(word + shortTrade)}`,
    company_type: random.chance(0.75) ? 1 : 2,
    legalPersonName: legalPerson.name,
    phoneNumber: legalPerson.phone,
    company_registered_capital: String(random.pick([200, 500, 800, 1000, 2000, 5000, 10_800, 30_000]) * 10_000),
    estiblishTime: inventDate(random, 1998, 2021),
    company_address: spot.office,
    lng: String(spot.lng),
    lat: String(spot.lat),
    business_licence_number: inventCreditCode(random, city),
    business_license: `/images/licence/licence.svg?name=${encodeURIComponent(name)}`,
    industry,
    province_id: spot.province_id,
    city_id: spot.city_id,
    area_id: spot.area_id,
  }
}
