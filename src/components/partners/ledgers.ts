import { api } from '@/api'
import { readPage, type Page } from '@/api/answers'
import type { Income, IncomeRow, StoreIncomeRow } from '@/api/types/serviceWork'
import type { Id } from '@/api/types/values'
import { centsOf, yuanOf } from '@/utils/money'
import { timeOf } from '@/utils/time'

/** What a payment has earned, as lists show it. */
export interface Earning {
  id: number
  time: string
  /** Yuan. */
  amount: string
  project: string
  /** Whom the project came from, or who looked after it. */
  partner: string
  /** Which payment of the project it was: "首次打款收益". */
  stage?: string
  /** What the amount is made of. */
  parts?: [label: string, amount: string][]
  /** The store sends an invoice for it. */
  invoice?: Pick<StoreIncomeRow, 'bid' | 'jiesuan' | 'price' | 'invoice_url' | 'issued_time'>
}

interface LedgerQuery {
  /** Of the store or company whose income it is. */
  owner: Id
  page: number
  year: string
  /** "01" to "12" */
  month: string
  name: string
  /** What `name` searches: the place in `searches`. */
  type: number
}

export interface LedgerAnswer {
  /** All income of the kind, and that of the chosen period. */
  fee: string
  count_fee: string
  /** What all of it is made of. */
  parts?: [label: string, amount: string][]
  rows: Page<Earning>
}

/** A kind of income: where it comes from, and what its list offers. */
export interface Ledger {
  name: string
  /** Stands before the partner's name. */
  partner: string
  period: 'year' | 'month'
  searches: string[]
  /** Searches again as soon as another of them is chosen. */
  eager?: boolean
  read: (query: LedgerQuery) => Promise<LedgerAnswer>
}

/** Exact to the cent; what is no number counts as nothing. */
export const sumOf = (...amounts: (string | number | undefined)[]) =>
  yuanOf(amounts.reduce<number>((sum, amount) => sum + centsOf(amount), 0))

const ordinals = [...'首二三四五六七八九十']

/** 0 is still to be paid out; of payments after the `last` one nobody tells the number. */
export function stageOf(payment: number | string, last = ordinals.length) {
  const number = Number(payment ?? NaN)
  if (number === 0) return '未打款收益'
  return number <= last && ordinals[number - 1] ? `${ordinals[number - 1]}次打款收益` : '收益'
}

const secondsFormat = 'YYYY-MM-DD HH:mm:ss'
const minutesFormat = 'MM月DD日 HH:mm'

/** Reads an answer whose rows are `Row`s; `more` is what they show besides time, amount and project. */
function incomeOf<Row extends IncomeRow>(
  result: Income<Row[] | { data: Row[]; total: number }> | null,
  format: string,
  more: (row: Row) => Partial<Earning> & Pick<Earning, 'partner'>,
): LedgerAnswer {
  const { rows, total } = readPage<Row>({ result: result?.list })
  const entries = rows.map((row) => ({
    id: row.id,
    time: timeOf(row.add_time)?.format(format) ?? '',
    amount: row.price,
    project: row.pro_name,
    ...more(row),
  }))
  return { fee: result?.fee ?? '', count_fee: result?.count_fee ?? '', rows: { rows: entries, total } }
}

const ofStore = (name: string, income_type: 1 | 2 | 3 | 4): Ledger => ({
  name,
  partner: '业务员',
  period: 'month',
  searches: ['按项目', '按业务员'],
  async read({ owner: service_id, ...query }) {
    const { result } = await api.me.serviceList.get({ ...query, service_id, income_type })
    const takesInvoices = result?.types === 1
    return incomeOf(result, secondsFormat, (row) => ({ partner: row.name, invoice: takesInvoices ? row : undefined }))
  },
})

/** What a service centre or a print shop earns. */
export const storeLedgers = [ofStore('授权费', 1), ofStore('工程管理费', 2), ofStore('邀请建企', 3), ofStore('邀请服务中心', 4)]

const MOST_PAYOUTS = 5

const ofInvitedStores = (name: string, partner: string, sign_service_type: 1 | 2): Ledger => ({
  name,
  partner,
  period: 'month',
  searches: ['按企业', '按项目'],
  async read({ owner: eid, ...query }) {
    const { result } = await api.me.meGetServiceList({ ...query, eid, sign_service_type })
    return incomeOf(result, secondsFormat, ({ title, jiesuan }) => ({ partner: title, stage: stageOf(jiesuan, MOST_PAYOUTS) }))
  },
})

/** What a company earns with those whom it has invited. */
export const invitationLedgers: Ledger[] = [
  {
    name: '邀请建企',
    partner: '建企名称',
    period: 'month',
    searches: ['按企业', '按项目'],
    async read({ owner: eid, ...query }) {
      const { result } = await api.index.getManagerLead.post({ ...query, eid })
      return incomeOf(result, secondsFormat, ({ company_name, jiesuan }) => ({
        partner: company_name,
        stage: stageOf(jiesuan, MOST_PAYOUTS),
      }))
    },
  },
  ofInvitedStores('邀请服务中心', '服务中心', 1),
  ofInvitedStores('邀请图文店', '图文店', 2),
]

const ofInviter = (name: string, partner: string, endpoint: typeof api.index.getServiceList): Ledger => ({
  name,
  partner,
  period: 'month',
  searches: [`按${partner}`, '按项目'],
  eager: true,
  async read({ year, month, name, type }) {
    const { result } = await endpoint.post({ year, month: Number(month), name, type })
    return incomeOf(result, minutesFormat, ({ title }) => ({ partner: title }))
  },
})

/** What members earn themselves, by their income identity. */
export const memberLedgers: Record<1 | 2 | 3 | 4, Ledger> = {
  1: {
    name: '经理人',
    partner: '企业名称',
    period: 'year',
    searches: [],
    async read({ year }) {
      const { result } = await api.index.getManager.post({ year })
      const answer = incomeOf(result, 'MM月', ({ company_name, price, service_fee }) => ({
        partner: company_name,
        amount: sumOf(price, service_fee),
        parts: [
          ['工程管理费收益', price || '0'],
          ['授权服务费收益', service_fee || '0'],
        ],
      }))
      return {
        ...answer,
        parts: [
          ['工程管理费收益', result?.contract_fee ?? ''],
          ['授权费收益', result?.service_fee ?? ''],
        ],
      }
    },
  },
  2: {
    name: '建企推荐人',
    partner: '企业名称',
    period: 'month',
    searches: ['按企业', '按项目'],
    eager: true,
    async read({ year, month, name, type }) {
      const { result } = await api.index.getManagerLead.post({ year, month: Number(month), name, type })
      return incomeOf(result, minutesFormat, ({ company_name, jiesuan }) => ({ partner: company_name, stage: stageOf(jiesuan) }))
    },
  },
  3: ofInviter('服务中心推荐人', '服务中心', api.index.getServiceList),
  4: ofInviter('经理人推荐人', '经理人', api.index.getVarious),
}
