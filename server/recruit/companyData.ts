import { companyOf } from '../companies/companyData'
import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { nextId } from '../core/rows'
import { type CompanyRecord, inventCompany } from '../invent/companies'
import { type Member, memberByPart, membersLike } from '../members/memberData'

/** A company that a member has brought in to recruit with. */
interface RecruitCompany {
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

const sizes = ['0-20人', '20-99人', '100-499人', '500-999人', '1000-9999人']
const facts = [
  '公司具备施工劳务资质，长期承接住宅、学校和产业园项目。',
  '现有固定合作班组三十余个，工人工资由专户按月代发。',
  '进场统一购买工伤保险，安全教育合格后上岗。',
  '项目主要分布在本市及周边地区，全年有活。',
  '管理团队从业多年，注重质量和工期。',
  '对技术好的师傅长期留用，可带班组进场。',
]

export function newCompany(db: Db, member: Member, fields: Partial<RecruitCompany> = {}) {
  const company: RecruitCompany = {
    id: nextId(db.recruitCompanies, 501),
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
    office_location: '',
    province_id: 0,
    city_id: 0,
    lng: '',
    lat: '',
    legal_name: '',
    registered_capital: '',
    business_license: '',
    business_license_number: '',
    business_license_establishment_date: '0000-00-00',
    share_time: 0,
    share_num: 0,
    ...fields,
  }
  db.recruitCompanies.push(company)
  return company
}

/** What the check-in reads from the licence. */
const licenceFields = (company: CompanyRecord) => ({
  name: company.company_name,
  legal_name: company.legalPersonName,
  registered_capital: `${Number(company.company_registered_capital) / 10_000}万元`,
  business_license: company.business_license,
  business_license_number: company.business_licence_number,
  business_license_establishment_date: company.estiblishTime,
  office_location: company.company_address,
  province_id: company.province_id,
  city_id: company.city_id,
  lng: company.lng,
  lat: company.lat,
})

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
    const known = companyOf(db, owner)
    const legalPerson = random.chance(0.5) ? { name: owner.nickname, phone: owner.member_mobile } : undefined
    const company = known ?? inventCompany(random, owner.city, { legalPerson })
    newCompany(db, owner, {
      ...licenceFields(company),
      status: 50,
      eid: known?.id ?? '',
      logo: random.chance(0.7) ? company.images : '',
      industry: company.industry,
      company_size: random.pick(sizes),
      // What was typed in the app is plain text; older introductions have mark-up.
      company_info: random
        .some(facts, random.int(0, 4))
        .map((fact) => (owner.part ? `${fact}\n` : `<p>${fact}</p>`))
        .join(''),
    })
  }
  const [, long, marked, undated] = db.recruitCompanies.filter(({ eid }) => !eid)
  long!.name = '中原西部城乡一体化基础设施投资建设发展集团（山东）第三建筑安装工程有限责任公司济南分公司'
  marked!.name = '鲁匠 & 工友之家建筑劳务有限公司'
  undated!.business_license_establishment_date = '0000-00-00'

  for (const [part, status] of openSteps) {
    const owner = memberByPart(db, part)
    const legalPerson = { name: status === 40 ? '高德明' : owner.nickname, phone: owner.member_mobile }
    const company = inventCompany(random, owner.city, { legalPerson })
    newCompany(db, owner, {
      ...licenceFields(company),
      status,
      industry: status > 10 ? company.industry : '',
      company_size: status > 20 ? '20-99人' : '',
      share_time: status === 40 ? unixNow() + day : 0,
    })
  }
})
