import type { AuthorisedPerson, CooperationOrder } from '../../src/api/types/cooperation'
import type { Company } from '../companies/companyData'
import { clockText, day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { inventPerson } from '../invent/people'
import { inventBudget, inventProject } from '../invent/projects'
import { inventSpot } from '../invent/spots'
import { type Member, memberByPart, membersLike } from '../members/memberData'
import { areaById } from '../places/areas'
import { ofCompany, type StaffCertificate } from './companyData'
import { companyQualifications } from './qualifications'

/** An order to use a company's qualifications for a project, as it was sent, and what has come of it. */
export interface Bid extends Omit<CooperationOrder, 'enterprise_bid_id'> {
  id: number
  member_id: number
  eid: number
  /** Service fee in yuan. */
  price: number
  /** 10 unpaid, 20 paid. */
  pay_state: 10 | 20
  payment_time: string
  /** The company's answer: 0 pending, 1 refused, 2 granted. */
  is_use: 0 | 1 | 2
  /** When it was granted, else 0. */
  granted_time: number
  refuse_msg: string
  create_time: number
}

/** Somebody whom a member has ordered for. */
export type Customer = Required<AuthorisedPerson> & { member_id: number }

declare module '../core/db' {
  interface Db {
    bids: Bid[]
    customers: Customer[]
  }
}

function inventCustomer(random: Random, member: Member, known: Partial<Customer> = {}): Customer {
  const person = inventPerson(random, member.city || '济南市')
  return {
    member_id: member.member_id,
    personal_name: person.name,
    personal_tel: person.phone,
    personal_idcard_num: person.idNumber,
    personal_idcard_auth: `${member.city || '济南市'}公安局`,
    personal_idcard_valid: '2018.05.20-2038.05.20',
    personal_idcard_face: '/images/idcard/face.svg',
    personal_idcard_back: '/images/idcard/back.svg',
    personal_self: 0,
    ...known,
  }
}

/** Who serves customers has some of them on file. */
seed('customers', [], (db, random) => {
  for (const part of ['serviceCentre', 'serviceStaff'] as const) {
    const member = memberByPart(db, part)
    db.customers.push(
      inventCustomer(random, member, { personal_name: member.nickname, personal_tel: member.member_mobile, personal_self: 1 }),
      inventCustomer(random, member),
      inventCustomer(random, member),
    )
  }
})

type Outcome = Pick<Bid, 'pay_state' | 'is_use' | 'refuse_msg'>

export function inventBid(db: Db, random: Random, member: Member, outcome: Outcome, daysAgo: number, asked?: Company): Bid {
  const company = asked ?? random.pick(db.companies.filter(({ member_id }) => member_id))
  const held = ofCompany(db.holdings, company.id)
  const holding = asked ? random.pick(held) : held[0]!
  const { path } = companyQualifications.grades.get(holding.type_id)!
  const spot = inventSpot(random, asked ? undefined : areaById.get(company.city_id)!.area_name)
  const province = areaById.get(spot.province_id)!.area_name
  const customer = inventCustomer(random, member)
  const create_time = unixNow() - daysAgo * day
  const price = inventBudget(random) * (asked ? 1 : 10)
  const qualifications = [path.split('/').map((text) => ({ text, value: holding.type_id }))]
  const address_ = [...new Set([province, spot.city_value])]
  const place = address_.join('')
  return {
    id: 6001 + db.bids.length,
    eid: company.id,
    type: 1,
    pro_name: inventProject(random, spot),
    pro_num: '',
    pro_unit: '',
    pro_file: '/images/page/1.png?name=招标公告',
    bid_date: clockText(create_time + 30 * day).slice(0, 10),
    bid_price: String(price),
    jlr_type: 1,
    jlr_phone: '',
    sign_service_id: '',
    qua_ids: String(holding.id),
    qualifications: path,
    per_type_ids: '',
    personnel: '',
    pro_longitude: spot.lng,
    pro_latitude: spot.lat,
    pro_province_id: spot.province_id,
    pro_city_id: spot.city_id,
    pro_area_id: '',
    pro_address: place,
    personal_no_build: '1',
    pro_phone: customer.personal_tel,
    extend_text: JSON.stringify({
      company_type: 2,
      address: place,
      address_,
      company_address: place,
      qualifications,
      bid_price: price.toLocaleString('en'),
    }),
    price: holding.useFee,
    payment_time: outcome.pay_state === 20 ? clockText(create_time + 600) : '',
    create_time,
    granted_time: outcome.is_use === 2 ? create_time + day : 0,
    ...outcome,
    ...customer,
  }
}

seed('bids', [], (db, random) => {
  const member = memberByPart(db, 'employer')
  const outcomes: Outcome[] = [
    { pay_state: 20, is_use: 2, refuse_msg: '' },
    { pay_state: 20, is_use: 2, refuse_msg: '' },
    { pay_state: 10, is_use: 0, refuse_msg: '' },
    { pay_state: 20, is_use: 2, refuse_msg: '' },
    { pay_state: 20, is_use: 1, refuse_msg: '项目经理均有在建工程，暂时无法安排' },
    { pay_state: 20, is_use: 0, refuse_msg: '' },
    { pay_state: 10, is_use: 0, refuse_msg: '' },
  ]
  for (const [index, outcome] of outcomes.entries()) db.bids.push(inventBid(db, random, member, outcome, 76 - 12 * index))
  askOffices(db, random)
})

/** What other customers want of the companies whose offices members open: much of the first, little of the second. */
function askOffices(db: Db, random: Random) {
  const customers = random.some(membersLike(db, 2), 12)
  const answers = [2, 0, 2, 1, 2, 0] as const
  for (const [company, count] of [
    [db.companies[0]!, 66],
    [db.companies[1]!, 8],
  ] as const) {
    const staff = ofCompany(db.staffCertificates, company.id).slice(0, 2)
    for (let age = count; age > 0; age--) {
      const is_use = age < 3 ? 0 : answers[age % answers.length]!
      const refuse_msg = is_use === 1 ? '人员均有在建工程，暂时无法安排' : ''
      const bid = inventBid(db, random, random.pick(customers), { pay_state: 20, is_use, refuse_msg }, age * 2, company)
      db.bids.push({
        ...bid,
        pro_num: `SG${bid.id}`,
        ...(age % 4 ? { type: 1, bid_date: age % 7 ? bid.bid_date : '0000-00-00' } : { type: 2, bid_date: '' }),
        ...(age % 3 && { per_type_ids: idsText(staff), personnel: staff.map(({ registerProfession }) => registerProfession).join() }),
      })
    }
  }
}

const idsText = (staff: StaffCertificate[]) => staff.map(({ type_id }) => type_id).join()
