import { api } from '@/api'
import { readPage, type Page } from '@/api/answers'
import type { ApiResponse } from '@/api/endpoint'
import type { RecordList, RecordQuery } from '@/api/types/enterprises'
import type { IconName } from '@/components/icons'
import { formatMoney, knownAmount } from '@/utils/money'
import { bidsNarrowing, gradeNarrowing, staffNarrowing, type Narrowing } from './narrowing'
import { noBidNeeds, type Needs } from './needs'

/** A record as lists show it. */
export interface Entry {
  id?: number
  title: string
  /** Labels with their values. */
  lines?: [label: string, value: string | undefined][]
  /** What its use costs. */
  price?: string
}

interface RecordKind {
  route: `company/${'zb/zb' | 'renyuan/renyuan' | 'zizhiInfo/zizhiInfo' | 'rongyu/rongyu' | 'chengxin/chengxin' | 'xinyong/xinyong' | 'beian/beian'}`
  title: string
  icon: IconName
  /** Of the search box, where the records have names to search for. */
  placeholder?: string
  narrowing?: () => Narrowing
  load: (query: RecordQuery, needs: Needs) => Promise<Page<Entry>>
  /** The page about one of them. */
  details?: 'company/rongyu/info' | 'company/chengxin/info'
}

type Ask<Row> = (query: RecordQuery, needs: Needs) => Promise<ApiResponse<RecordList<Row>>>

const entries =
  <Row extends object>(ask: Ask<Row>, entryOf: (row: Row) => Entry): RecordKind['load'] =>
  async (query, needs) => {
    const { rows, total } = readPage(await ask(query, needs))
    return { rows: rows.map(entryOf), total }
  }

/** The records of a company that anybody may read. */
export const recordKinds = {
  wonBids: {
    route: 'company/zb/zb',
    title: '中标业绩',
    icon: 'flag',
    placeholder: '输入项目名称搜索',
    narrowing: bidsNarrowing,
    load: entries(
      ({ id, name, page }, { bids = noBidNeeds() }) => api.company.zb_list.post({ id: Number(id), page, pro_name: name, ...bids }),
      ({ id, proName, project_manager, winningDate, winningBidAmount }) => ({
        id,
        title: proName,
        lines: [
          ['项目经理', project_manager],
          ['中标日期', winningDate],
          ['中标金额', winningBidAmount && `${formatMoney(winningBidAmount)} 元`],
        ],
      }),
    ),
  },
  staff: {
    route: 'company/renyuan/renyuan',
    title: '人员资质',
    icon: 'helmet',
    placeholder: '请输入姓名搜索',
    narrowing: staffNarrowing,
    load: entries(
      (query, { personnel = '' }) => api.company.ry_list.post({ ...query, personnel }),
      ({ registerProfession, humanName }) => ({ title: registerProfession, lines: [['姓 名', humanName]] }),
    ),
  },
  qualifications: {
    route: 'company/zizhiInfo/zizhiInfo',
    title: '企业资质',
    icon: 'shield',
    placeholder: '请输入资质名称搜索',
    load: entries(api.company.zz_list.post, ({ qualificationName, issuingCertificateTime, effectiveTime, useFee }) => ({
      title: qualificationName,
      lines: [['有效期', [issuingCertificateTime, effectiveTime].filter(Boolean).join('至')]],
      price: `授权服务费：${knownAmount(useFee)}元`,
    })),
  },
  honours: {
    route: 'company/rongyu/rongyu',
    title: '企业荣誉',
    icon: 'star',
    placeholder: '按荣誉名称搜索',
    details: 'company/rongyu/info',
    load: entries(api.company.ryxx_list.post, ({ id, rycontent, ryname, ffjg }) => ({
      id,
      title: rycontent,
      lines: [
        ['荣誉名称', ryname],
        ['发放机构', ffjg],
      ],
    })),
  },
  integrity: {
    route: 'company/chengxin/chengxin',
    title: '诚信信息',
    icon: 'report',
    placeholder: '按决定事由搜索',
    details: 'company/chengxin/info',
    load: entries(api.company.cx_list.post, ({ id, reasons, decisionContent, decisionDate }) => ({
      id,
      title: reasons,
      lines: [
        ['决定内容', decisionContent],
        ['决定日期', decisionDate],
      ],
    })),
  },
  taxes: {
    route: 'company/xinyong/xinyong',
    title: '税务评级',
    icon: 'money',
    narrowing: gradeNarrowing,
    load: entries(
      (query, { grade = '' }) => api.company.tax_list.post({ ...query, grade }),
      ({ grade, year, evalDepartment }) => ({
        title: `纳税等级：${grade ?? ''}`,
        lines: [
          ['纳税年份', year],
          ['纳税单位', evalDepartment],
        ],
      }),
    ),
  },
  filings: {
    route: 'company/beian/beian',
    title: '备案地',
    icon: 'location',
    placeholder: '请输入备案地名称搜索',
    load: entries(api.company.filingsList.post, ({ pro, city }) => ({ title: (pro ?? '') + (city ?? '') })),
  },
} satisfies Record<string, RecordKind>

export type RecordKindName = keyof typeof recordKinds

export const recordKind = (name: RecordKindName): RecordKind => recordKinds[name]
