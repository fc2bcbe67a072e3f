import type { OfficeMenuEntry } from '../../src/api/types/office'
import { type Company, companyOf } from '../companies/companyData'
import { dayOf, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { fail } from '../core/handle'
import { type Member, memberByPart } from '../members/memberData'

/** Sections of an office, by their ids in its menu. */
const sections: Record<number, string> = {
  1135: '建企罗盘',
  1063: '联营合作',
  1119: '基本信息',
  1120: '中标业绩',
  1121: '建筑资质',
  1122: '人员资质',
  1123: '企业股东',
  1126: '对外投资',
  1127: '分支机构',
  1128: '变更记录',
  1129: '税务评级',
  1130: '诚信记录',
  1131: '工程荣誉',
  1132: '备案地',
  1133: '法律风险',
  1124: '政府黑名单',
  1125: '企业黑名单',
  1102: '财务对账',
  1136: '发票管理',
  1103: '资费调整',
}
const everything = Object.keys(sections).map(Number)
/** Those whose records change from day to day. */
const daily = [1120, 1121, 1122]

/** Who helps to run a company's office, and with what. */
interface OfficeHelper {
  member_id: number
  eid: number
  sections: number[]
}

declare module '../core/db' {
  interface Db {
    officeHelpers: OfficeHelper[]
  }
}

seed('officeHelpers', [], (db) => {
  const [first, second] = db.companies
  db.officeHelpers.push(
    { member_id: memberByPart(db, 'officeOwner').member_id, eid: second!.id, sections: [1135, 1063, 1119, 1120, 1121, 1102] },
    { member_id: memberByPart(db, 'referrer').member_id, eid: first!.id, sections: [1063, 1136] },
  )
})

interface Office {
  company: Company
  sections: number[]
}

/** The offices that the member may open, their own company's first. */
export function officesOf(db: Db, member: Member): Office[] {
  const own = companyOf(db, member)
  const helped = db.officeHelpers.filter(({ member_id }) => member_id === member.member_id)
  return [
    ...(own ? [{ company: own, sections: everything }] : []),
    ...helped.map(({ eid, sections }) => ({ company: db.companies.find(({ id }) => id === eid)!, sections })),
  ]
}

/** The company whose office the member opens; those of others are not theirs. */
export const officeCompany = (db: Db, member: Member, eid: unknown) =>
  officesOf(db, member).find(({ company }) => company.id === Number(eid))?.company ?? fail(100, '您没有管理该企业的权限')

export const menuOf = ({ sections: ids }: Office): OfficeMenuEntry[] =>
  ids.map((menu_id) => ({
    menu_id,
    menu_name: sections[menu_id]!,
    ...(daily.includes(menu_id) && { update_time: dayOf(unixNow()) }),
  }))
