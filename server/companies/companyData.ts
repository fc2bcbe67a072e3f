import { type Db, seed } from '../core/db'
import { type CompanyRecord, companyWords, inventCompany } from '../invent/companies'
import { pickCity } from '../invent/spots'
import { type Member, memberByPart, membersLike } from '../members/memberData'

/** A construction company in the credit records. Whatever is about a company names it by its id. */
export interface Company extends CompanyRecord {
  id: number
  /** Its legal person, who runs its office here; 0 while it has none. */
  member_id: number
  business_sphere: string
}

declare module '../core/db' {
  interface Db {
    companies: Company[]
  }
}

const business_sphere =
  '房屋建筑工程、市政公用工程、地基与基础工程、机电安装工程、建筑装修装饰工程、钢结构工程、消防设施工程的施工；建筑劳务分包；建筑材料、机械设备的销售与租赁；工程技术咨询。（依法须经批准的项目，经相关部门批准后方可开展经营活动）'

export const companyOf = (db: Db, member: Member) => db.companies.find(({ member_id }) => member_id === member.member_id)

seed('companies', [], (db, random) => {
  const owners = [memberByPart(db, 'officeOwner'), ...random.some(membersLike(db, 2), 23)]
  db.companies = companyWords.slice(0, 60).map((word, index) => {
    const owner = owners[index]
    const legalPerson = owner && { name: owner.nickname, phone: owner.member_mobile }
    return {
      ...inventCompany(random, owner?.city ?? pickCity(random), { word, legalPerson }),
      id: 1001 + index,
      member_id: owner?.member_id ?? 0,
      business_sphere,
    }
  })
})
