import type { EnterpriseInfo } from '@/api/types/enterprises'
import type { IconName } from '@/components/icons'
import type { Route } from '@/navigation/routes'
import { recordKinds } from '../records/lists'

type Count = Extract<keyof EnterpriseInfo, `${string}_num`>

const { wonBids, staff, qualifications, honours, integrity, taxes, filings } = recordKinds

/** What is known of a company, with the pages that show it. */
export const recordTiles = [
  { ...wonBids, count: 'zbxx_num' },
  { title: '工商信息', icon: 'building', route: 'company/gongshang/index', count: 'gsxx_num' },
  { ...staff, count: 'qyry_num' },
  { ...qualifications, count: 'zzdj_num' },
  { ...honours, count: 'ryxx_num' },
  { ...integrity, title: '企业诚信', count: 'cxxx_num' },
  { ...taxes, count: 'tax_num' },
  { ...filings, count: 'filings_num' },
] satisfies { title: string; icon: IconName; route: Route; count: Count }[]

export type RecordRoute = (typeof recordTiles)[number]['route']
