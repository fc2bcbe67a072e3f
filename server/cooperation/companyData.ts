import type { FeeTier } from '../../src/api/types/cooperation'
import type { Company } from '../companies/companyData'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { inventDate } from '../invent/dates'
import { inventPerson } from '../invent/people'
import { inventBudget, inventProject } from '../invent/projects'
import { inventSpot } from '../invent/spots'
import { areaById, areas, bigCities } from '../places/areas'
import { companyQualifications, type Grade, staffQualifications } from './qualifications'

/** A qualification that a company holds, and what its use costs for one project. */
export interface Holding {
  id: number
  eid: number
  type_id: number
  qualificationName: string
  issuingCertificateTime: string
  effectiveTime: string
  /** Yuan. */
  useFee: number
}

/** A certificate of one of a company's people. */
export interface StaffCertificate {
  id: number
  eid: number
  type_id: number
  registerProfession: string
  humanName: string
  /** Sum of the bids won with them, in yuan. */
  yeji: number
  /** 1 while they have a project under construction. */
  detention: 0 | 1
}

interface WonBid {
  id: number
  eid: number
  proName: string
  proType: string
  project_manager: string
  /** Yuan. */
  winningBidAmount: number
  winningDate: string
}

/** A city, or with city 0 a whole province. */
interface Region {
  eid: number
  province_id: number
  city_id: number
}

declare module '../core/db' {
  interface Db {
    holdings: Holding[]
    staffCertificates: StaffCertificate[]
    wonBids: WonBid[]
    /** Where companies may work. */
    filings: (Region & { id: number })[]
    /** Where, and for which clients, they won't. */
    areaBans: (Region & { id: number })[]
    hostBans: { id: number; eid: number; host_name: string }[]
    /** Management fees by company. */
    feeLadders: Map<number, FeeTier[]>
    /** Companies that members follow, by member. */
    followed: Map<number, number[]>
  }
}

export const ofCompany = <Row extends { eid: number }>(rows: Row[], eid: unknown) => rows.filter((row) => row.eid === Number(eid))

/** Somebody runs its office here. */
export const isSettled = ({ member_id }: Company) => member_id > 0

const gradesOf = (groups: string[]) =>
  [...companyQualifications.grades.values()].filter(({ path }) => groups.some((group) => path.startsWith(group)))

const contracts = gradesOf([
  '施工总承包/建筑工程',
  '施工总承包/市政公用工程',
  '施工总承包/机电工程',
  '施工总承包/公路工程',
  '施工总承包/水利水电工程',
])
const trades = gradesOf([
  '专业承包/地基',
  '专业承包/钢结构',
  '专业承包/建筑',
  '专业承包/消防',
  '专业承包/防水',
  '专业承包/电子',
  '专业承包/环保',
  '专业承包/城市',
  '专业承包/桥梁',
  '专业承包/输变电',
])
const others = gradesOf(['施工劳务', '其他/安全生产许可'])

/** One grade of a kind at most. */
const onePerKind = (grades: Grade[]) => [...new Map(grades.map((grade) => [grade.kind_id, grade])).values()]

const useFee = (random: Random, { path }: Grade) => {
  const start = /特级/.test(path) ? 3000 : /一级/.test(path) ? 1600 : 800
  return start + 200 * random.int(0, 3)
}

seed('holdings', [], (db, random) => {
  let id = 20_001
  for (const { id: eid } of db.companies) {
    const held = onePerKind([...random.some(contracts, random.int(2, 5)), ...random.some(trades, random.int(3, 9)), ...others])
    for (const grade of held) {
      const year = random.int(2021, 2025)
      db.holdings.push({
        id: id++,
        eid,
        type_id: grade.id,
        qualificationName: grade.name,
        issuingCertificateTime: inventDate(random, year, year),
        effectiveTime: inventDate(random, year + 5, year + 5),
        useFee: useFee(random, grade),
      })
    }
  }
})

const staffGrades = [...staffQualifications.grades.values()]
const builders = staffGrades.filter(({ path }) => path.startsWith('注册建造师'))

seed('staffCertificates', [], (db, random) => {
  let id = 30_001
  for (const { id: eid } of db.companies) {
    for (const grade of [...random.some(builders, 8), ...random.some(staffGrades, 24)]) {
      db.staffCertificates.push({
        id: id++,
        eid,
        type_id: grade.id,
        registerProfession: grade.path,
        humanName: inventPerson(random).name,
        yeji: random.chance(0.6) ? inventBudget(random) : 0,
        detention: random.chance(0.2) ? 1 : 0,
      })
    }
  }
})

const kinds = ['房建', '房建', '土建', '土建', '园林', '市政', '装修']

seed('wonBids', [], (db, random) => {
  let id = 40_001
  for (const { id: eid } of db.companies) {
    for (let left = random.int(4, 60); left > 0; left--) {
      db.wonBids.push({
        id: id++,
        eid,
        proName: inventProject(random, inventSpot(random)),
        proType: random.pick(kinds),
        project_manager: inventPerson(random).name,
        winningBidAmount: inventBudget(random) * 10,
        winningDate: inventDate(random, 2019, 2026),
      })
    }
  }
})

const regionOf = (city_id: number) => ({ province_id: areaById.get(city_id)!.area_parent_id, city_id })

seed('filings', [], (db, random) => {
  let id = 1
  for (const { id: eid, city_id } of db.companies) {
    const cities = new Set([city_id, ...random.some(bigCities, random.int(3, 10)).map(({ area_id }) => area_id)])
    for (const city of cities) db.filings.push({ id: id++, eid, ...regionOf(city) })
  }
})

/** Each fifth company has a region and a client that it won't work for. */
seed('areaBans', [], (db, random) => {
  for (const { id: eid } of db.companies.filter((_, index) => index % 5 === 0)) {
    const { city_id } = random.pick(ofCompany(db.filings, eid).slice(1))
    db.areaBans.push({ id: db.areaBans.length + 1, eid, ...regionOf(city_id) })
  }
})

seed('hostBans', [], (db) => {
  for (const { id: eid } of db.companies.filter((_, index) => index % 5 === 0)) {
    db.hostBans.push({ id: db.hostBans.length + 1, eid, host_name: '宏远置业有限公司' })
  }
})

const million = 1_000_000
const bounds = [
  [5, 20, 50],
  [10, 30],
  [3, 10, 30, 100],
  [5, 20],
]

seed('feeLadders', new Map(), (db, random) => {
  for (const { id } of db.companies) {
    const ends = random.pick(bounds)
    const first = random.pick([1.8, 2, 2.2, 2.5])
    db.feeLadders.set(
      id,
      [0, ...ends].map((start, index) => ({
        startAmount: start * million,
        endAmount: ends[index] ? String(ends[index] * million) : '无上限',
        parentCompanyRate: Number((first - 0.3 * index).toFixed(1)),
      })),
    )
  }
})

seed('followed', new Map())

/** "1200", or "800起" when the company's qualifications cost differently. */
export function feeText(db: Db, eid: number) {
  const fees = ofCompany(db.holdings, eid).map(({ useFee }) => useFee)
  const least = Math.min(...fees)
  return fees.every((fee) => fee === least) ? String(least) : `${least}起`
}

/** The provinces and cities where a company has filed. */
export function filedAreas(db: Db, eid: number) {
  const cities = new Set(ofCompany(db.filings, eid).map(({ city_id }) => city_id))
  return areas
    .map((province) => ({ ...province, children: province.children.filter(({ area_id }) => cities.has(area_id)) }))
    .filter(({ children }) => children.length)
}
