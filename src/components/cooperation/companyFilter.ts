import type { EnterpriseQuery } from '@/api/types/enterprises'
import type { TreePath } from '../tree/paths'
import { idsOf } from '../tree/paths'

/** 1 yes, 2 no, 0 never asked: must the project manager have no other project under construction? */
export type NoBuild = '0' | '1' | '2'

export interface Performance {
  pro_type: string
  /** Sums in yuan, as digits. */
  pro_start: string
  pro_end: string
  pro_min_num: number
  bid_begin_time: string
  bid_end_time: string
  /** 0 none, 1 to 4 the last years, 6 the last five, 5 the user's own dates. */
  dateIndex: number
}

export interface Sorting {
  /** By the fee for the use of qualifications, or by the management fee of a project with this sum. */
  order: NonNullable<EnterpriseQuery['order']>
  order_type: NonNullable<EnterpriseQuery['order_type']>
  bid_price: string
}

/** What a sheet was closed with. */
export interface Answer<Value> {
  value: Value
  /** Else it was only typed. */
  confirmed: boolean
}

/** What narrows and sorts a list of construction companies. */
export interface CompanyFilter extends Performance, Sorting {
  qualificationsList: TreePath[]
  personnelList: TreePath[]
  personal_no_build: NoBuild
  /** Where the company has filed: "山东省", "济南市". */
  region: string[]
}

export const noPerformance = (): Performance => ({
  pro_type: '',
  pro_start: '',
  pro_end: '',
  pro_min_num: 1,
  bid_begin_time: '',
  bid_end_time: '',
  dateIndex: 0,
})

export const noSorting = (): Sorting => ({ order: '', order_type: '', bid_price: '' })

export const noFilter = (): CompanyFilter => ({
  ...noPerformance(),
  pro_min_num: 0,
  ...noSorting(),
  qualificationsList: [],
  personnelList: [],
  personal_no_build: '1',
  region: [],
})

/** As the server takes it. */
export function queryOf(filter: CompanyFilter) {
  const { qualificationsList, personnelList, region, personal_no_build: _, dateIndex: __, ...rest } = filter
  return {
    ...rest,
    qualifications: idsOf(qualificationsList),
    personnel: idsOf(personnelList),
    address: region.join(''),
    address_: region.join('_'),
  }
}

const withChosen = (name: string, { length }: TreePath[]) => (length ? `${name}·${length}` : name)

/** The menus over a list of companies: what each says, and whether it narrows the list. Other pages know them by number. */
export const companyMenus = [
  {
    number: 1,
    icon: 'shield',
    label: ({ qualificationsList }: CompanyFilter) => withChosen('企业资质', qualificationsList),
    isOn: ({ qualificationsList }: CompanyFilter) => qualificationsList.length > 0,
  },
  {
    number: 2,
    icon: 'flag',
    label: ({ pro_type }: CompanyFilter) => pro_type || '选业绩',
    isOn: ({ pro_type, pro_start, pro_end, pro_min_num, bid_begin_time, bid_end_time }: CompanyFilter) =>
      Boolean(pro_type || pro_start || pro_end || bid_begin_time || bid_end_time) || pro_min_num > 1,
  },
  {
    number: 4,
    icon: 'location',
    label: ({ region }: CompanyFilter) => (region.length > 1 ? `.../${region.at(-1)}` : (region[0] ?? '备案地')),
    isOn: ({ region }: CompanyFilter) => region.length > 0,
  },
  {
    number: 5,
    icon: 'helmet',
    label: ({ personnelList }: CompanyFilter) => withChosen('查人员', personnelList),
    isOn: ({ personnelList }: CompanyFilter) => personnelList.length > 0,
  },
  {
    number: 6,
    icon: 'money',
    label: ({ order }: CompanyFilter) => ({ use_fee: '授权费', pms_fee: '工程管理费比例', '': '价格排序' })[order],
    isOn: ({ order, order_type }: CompanyFilter) => Boolean(order || order_type),
  },
] as const

export type MenuNumber = (typeof companyMenus)[number]['number']
