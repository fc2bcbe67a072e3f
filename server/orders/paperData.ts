import type { BidInvoice, InvoiceTitle } from '../../src/api/types/invoices'
import type { BidTask } from '../../src/api/types/cooperation'
import type { JointRequest } from '../../src/api/types/office'
import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { inventCreditCode } from '../invent/creditCodes'
import { inventSpot } from '../invent/spots'
import { memberByPart } from '../members/memberData'

/** The authorisation letter of a cooperation order, and where one of paper goes. */
type Letter = Pick<BidTask, 'power_type' | 'power_status' | 'empower' | 'express_cname' | 'express_no'> & {
  address?: JointRequest['member_address']
}

/** An invoice that was asked for; `bid` is its cooperation order. */
export type Invoice = { id: number; bid: number } & Omit<
  BidInvoice,
  'id' | 'invoice_id' | 'type' | 'enterprise_name' | 'alias_name' | 'pro_name' | 'invoice_amount' | 'bid_date' | 'title_id'
>

type OwnTitle = InvoiceTitle & { id: number; member_id: number }

declare module '../core/db' {
  interface Db {
    voidedBids: number[]
    /** By cooperation order. */
    letters: Map<number, Letter>
    invoices: Invoice[]
    invoiceTitles: OwnTitle[]
  }
}

export const noLetter: Letter = { power_type: 0, power_status: 0, empower: '', express_cname: '0', express_no: '0' }

const grantedBids = (db: Db) => db.bids.filter(({ is_use }) => is_use === 2)

/** Those of everybody but the employer, whose own papers come first. */
const othersBids = (db: Db) => {
  const { member_id } = memberByPart(db, 'employer')
  return grantedBids(db).filter((bid) => bid.member_id !== member_id)
}

seed('voidedBids', [], (db) => {
  const [first, second] = db.bids.filter(({ pay_state }) => pay_state === 10)
  if (first && second) db.voidedBids.push(first.id)
})

/** The first has its letter by mail, the second as files, the others are still without. */
seed('letters', new Map(), (db, random) => {
  const [mailed, sent] = grantedBids(db)
  if (mailed)
    db.letters.set(mailed.id, { ...noLetter, power_type: 2, power_status: 1, express_cname: '顺丰速运', express_no: 'SF1409287716325' })
  if (sent) db.letters.set(sent.id, { ...noLetter, power_type: 1, power_status: 1, empower: '/images/page/3.png?name=授权委托书,' })

  for (const [place, bid] of othersBids(db).entries()) {
    const { city_value, city_text, address } = inventSpot(random)
    const paper = {
      power_type: 2 as const,
      address: {
        address_realname: bid.personal_name,
        address_mob_phone: bid.personal_tel,
        area_info: city_value + city_text,
        address_detail: address.split(city_text)[1] ?? '',
      },
    }
    const letters: (Partial<Letter> | undefined)[] = [
      undefined,
      { power_type: 1 },
      paper,
      { power_type: 1, power_status: 1, empower: `/images/page/${place}.png?name=授权委托书` },
      { ...paper, power_status: 1, express_cname: '中通快递', express_no: `ZT7541${random.int(100_000, 999_999)}` },
    ]
    const letter = letters[place % letters.length]
    if (letter) db.letters.set(bid.id, { ...noLetter, ...letter })
  }
})

seed('invoiceTitles', [], (db, random) => {
  const { member_id, nickname } = memberByPart(db, 'employer')
  const company = {
    type: 1 as const,
    name: '山东泰和建筑劳务有限公司',
    code: inventCreditCode(random, '济南市'),
    reg_addr: '济南市历下区经十路9777号',
    company_phone: '053188012345',
    bank_name: '中国建设银行济南历下支行',
    bank_account: '37001618808050123456',
  }
  const none = { code: '', reg_addr: '', company_phone: '', bank_name: '', bank_account: '' }
  db.invoiceTitles.push({ id: 301, member_id, ...company }, { id: 302, member_id, type: 2, name: nickname, ...none })
})

seed('invoices', [], (db, random) => {
  const title = db.invoiceTitles[0]!
  const [issued, asked] = grantedBids(db)
  const invoice = (bid: number, daysAgo: number): Invoice => ({
    id: 8001 + bid,
    bid,
    status: 1,
    create_time: unixNow() - daysAgo * day,
    issued_time: 0,
    invoice_type: 1,
    title_type: 1,
    title_name: title.name,
    title_code: title.code,
    title_reg_addr: title.reg_addr,
    title_company_phone: title.company_phone,
    title_bank_name: title.bank_name,
    title_bank_account: title.bank_account,
    phone: memberByPart(db, 'employer').member_mobile,
    email: '',
  })
  if (issued) db.invoices.push({ ...invoice(issued.id, 20), status: 2, issued_time: unixNow() - 18 * day })
  if (asked) db.invoices.push(invoice(asked.id, 2))

  for (const [place, bid] of othersBids(db).entries()) {
    const { company_name, business_licence_number, company_address, phoneNumber } = random.pick(db.companies)
    const titles = [
      undefined,
      { title_name: company_name, title_code: business_licence_number, title_reg_addr: company_address, title_company_phone: phoneNumber },
      { title_type: 2 as const, title_name: bid.personal_name, title_code: '', email: `${bid.personal_tel}@example.com` },
    ]
    const given = titles[place % titles.length]
    const isIssued = place % 5 > 2
    if (given) {
      db.invoices.push({
        ...invoice(bid.id, 2 * place),
        phone: bid.personal_tel,
        ...given,
        ...(isIssued && { status: 2, issued_time: unixNow() - place * day }),
      })
    }
  }
})
