import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { type Member, memberByPart, membersLike } from '../members/memberData'
import { inventName } from '../members/people'
import { findSpot, type Spot } from '../places/spots'

/** A company that a member has brought in to recruit with. */
export interface RecruitCompany {
  id: number
  member_id: number
  /** Its entry in the credit records, if it has one. */
  eid: number | ''
  /** Kind of posts it recruits with: 1 jobs, 2 subcontracts. */
  type: 1 | 2
  name: string
  /** 10 to 40: a step of the check-in is open, 50: approved. */
  status: 10 | 20 | 30 | 40 | 50
  /** 0: taken down, for the reason in `failureTxt`. */
  companyStatus: 0 | 1
  failureTxt: string
  logo: string
  company_size: string
  industry: string
  company_info: string
  office_location: string
  province_id: number
  city_id: number
  lng: string
  lat: string
  legal_name: string
  registered_capital: string
  business_license: string
  business_license_number: string
  business_license_establishment_date: string
  share_time: number
  share_num: number
}

declare module '../core/db' {
  interface Db {
    recruitCompanies: RecruitCompany[]
  }
}

const firstWords = ['恒筑', '鼎建', '宏安', '泰和', '盛嘉', '远拓', '铭诚', '华匠', '瑞丰', '金桥', '德润', '中屹', '广厦',
  '众信', '万筑', '启航', '安泰达', '同创', '博远', '固邦', '嘉业', '天工', '立信', '永固', '鑫磊', '百川', '众匠', '锐诚']
/** What a company is named for, and its industry. */
const trades = Object.entries({
  建筑劳务: '建筑工程',
  建筑工程: '建筑工程',
  装饰工程: '装饰装修',
  幕墙工程: '装饰装修',
  机电安装: '机电安装',
  消防工程: '机电安装',
  市政工程: '市政路桥',
  钢结构工程: '钢结构',
  园林绿化工程: '园林绿化',
})
const sizes = ['0-20人', '20-99人', '100-499人', '500-999人', '1000-9999人']
const facts = [
  '公司具备施工劳务资质，长期承接住宅、学校和产业园项目。',
  '现有固定合作班组三十余个，工人工资由专户按月代发。',
  '进场统一购买工伤保险，安全教育合格后上岗。',
  '项目主要分布在本市及周边地区，全年有活。',
  '管理团队从业多年，注重质量和工期。',
  '对技术好的师傅长期留用，可带班组进场。',
]

type Office = Pick<Spot, 'address' | 'province_id' | 'city_id' | 'lng' | 'lat'>

export function newCompany(db: Db, member: Member, spot: Office, fields: Partial<RecruitCompany> = {}) {
  const company: RecruitCompany = {
    id: 501 + db.recruitCompanies.length,
    member_id: member.member_id,
    eid: '',
    type: 1,
    name: '',
    status: 10,
    companyStatus: 1,
    failureTxt: '',
    logo: '',
    company_size: '',
    industry: '',
    company_info: '',
    office_location: spot.address,
    province_id: spot.province_id,
    city_id: spot.city_id,
    lng: String(spot.lng),
    lat: String(spot.lat),
    legal_name: '',
    registered_capital: '',
    business_license: '/images/licence/1.svg',
    business_license_number: '',
    business_license_establishment_date: '0000-00-00',
    share_time: 0,
    share_num: 0,
    ...fields,
  }
  db.recruitCompanies.push(company)
  return company
}

/** Members whose check-in stopped at a step. */
const openSteps = [
  ['industryPending', 10],
  ['sizePending', 20],
  ['identityPending', 30],
  ['legalPersonPending', 40],
] as const

/** Companies of the members who hire; some lack a logo, an introduction or a founding date. */
seed('recruitCompanies', [], (db, random) => {
  const owners = [memberByPart(db, 'employer'), memberByPart(db, 'officeOwner'), ...random.some(membersLike(db, 2), 110)]
  for (const owner of owners) {
    const spot = findSpot(random, owner.city)
    const city = spot.city_value.replace(/市$/, '')
    const [trade, industry] = random.pick(trades)
    const company = newCompany(db, owner, spot, { status: 50 })
    const logo = `/images/company/${company.id}.svg`
    const name = `${city}${random.pick(firstWords)}${trade}有限公司`
    Object.assign(company, {
      name,
      logo: random.chance(0.7) ? `${logo}?name=${encodeURIComponent(name[city.length])}` : '',
      company_size: random.pick(sizes),
      industry,
      company_info: random.some(facts, random.int(0, 4)).map((fact) => `<p>${fact}</p>`).join(''),
      legal_name: random.chance(0.5) ? owner.nickname : inventName(random, 1),
      registered_capital: `${random.pick([200, 500, 800, 1000, 2000, 5000])}万元`,
      business_license_number: `91${random.int(100000, 659999)}MA${random.int(10000000, 99999999)}`,
      business_license_establishment_date: random.chance(0.9)
        ? `${random.int(2003, 2022)}-0${random.int(1, 9)}-${random.int(10, 28)}`
        : '0000-00-00',
    })
  }
  Object.assign(db.recruitCompanies[1], { name: '北京振华建设工程有限公司', eid: 1001 })
  db.recruitCompanies[2].name = '中原西部城乡一体化基础设施投资建设发展集团（山东）第三建筑安装工程有限责任公司济南分公司'
  db.recruitCompanies[3].name = '鲁匠 & 工友之家建筑劳务有限公司'

  for (const [part, status] of openSteps) {
    const owner = memberByPart(db, part)
    newCompany(db, owner, findSpot(random, owner.city), {
      name: `${owner.city.replace(/市$/, '')}${owner.nickname[0]}氏建筑装饰有限公司`,
      status,
      industry: status > 10 ? '装饰装修' : '',
      company_size: status > 20 ? '20-99人' : '',
      legal_name: status === 40 ? '高德明' : owner.nickname,
      registered_capital: '500万元',
      share_time: status === 40 ? unixNow() + day : 0,
    })
  }
})
