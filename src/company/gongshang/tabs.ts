import type { Registration } from '@/api/types/enterprises'
import type { Entry } from '../records/lists'

/** Rows of a table; those that no longer count are grey. */
interface Table {
  titles: string[]
  rows: { cells: string[]; isOver?: boolean }[]
}

interface Tab {
  name: string
  table?: (data: Registration) => Table
  /** `exists` marks a company that is still in business. */
  entries?: (data: Registration) => (Entry & { exists?: boolean })[]
}

const exists = ({ regStatus }: { regStatus: string }) => regStatus === '存续'

export const registrationTabs: Tab[] = [
  {
    name: '股权结构',
    table: ({ gudong }) => ({
      titles: ['姓名', '持股比例', '认缴出资额（万元）'],
      rows: (gudong ?? []).map(({ name, percent, amomon }) => ({ cells: [name, percent, amomon] })),
    }),
  },
  {
    name: '分支结构',
    table: ({ fenzhi }) => ({
      titles: ['分子公司', '成立日期', '状态'],
      rows: (fenzhi ?? [])
        .filter(({ name }) => name)
        .map((branch) => ({ cells: [branch.name, branch.estiblishTime, branch.regStatus], isOver: !exists(branch) })),
    }),
  },
  {
    name: '对外投资',
    entries: ({ duiwai }) =>
      (duiwai ?? []).map((investment) => ({
        title: investment.name,
        exists: exists(investment),
        lines: [
          ['成立日期', investment.estiblishTime],
          ['注册资金', investment.regCapital],
          ['被投资法人', investment.legalPersonName],
          ['出资比例', investment.percent],
        ],
      })),
  },
  {
    name: '变更信息',
    entries: ({ biangeng }) =>
      (biangeng ?? []).map(({ changeItem, contentBefore, contentAfter, changeTime }) => ({
        title: changeItem,
        lines: [
          ...(contentBefore ? [['变更前信息', contentBefore] as [string, string]] : []),
          ...(contentAfter ? [['变更后信息', contentAfter] as [string, string]] : []),
          ['变更日期', changeTime],
        ],
      })),
  },
]
