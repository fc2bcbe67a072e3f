import type { OfficeMenuEntry } from '@/api/types/office'
import type { IconName } from '@/components/icons'
import type { Route } from '@/navigation/routes'

export interface Section extends OfficeMenuEntry {
  icon: IconName
  /** None for a section that only newer apps have. */
  page?: Route
  /** How soon a company tells of changes. */
  pace?: string
}

export type Group = 'tiles' | 'records' | 'accounts' | 'fees'

type Place = Omit<Section, 'menu_id' | 'menu_name'> & Partial<OfficeMenuEntry>

const NOW = '实时'
const SOON = '及时'
export const ROUTINE = '日常'

const records: Record<number, Place> = {
  1119: { icon: 'building', page: 'office/membermenu/basicInformation/index' },
  1120: { icon: 'flag', page: 'office/membermenu/biddingPerformance/index', pace: NOW },
  1121: { icon: 'shield', page: 'office/membermenu/constructionQualification/index', pace: NOW },
  1122: { icon: 'helmet', page: 'office/membermenu/personnelQualification/index', pace: NOW },
  1123: { icon: 'crew', page: 'office/membermenu/enterpriseShareholders/index' },
  1124: { icon: 'unsuitable', page: 'office/membermenu/governmentBlacklist/index', pace: NOW },
  1125: { icon: 'lock', page: 'office/membermenu/enterpriseBlacklist/index', pace: NOW },
  1126: { icon: 'share', page: 'office/membermenu/externalInvestment/index' },
  1127: { icon: 'house', page: 'office/membermenu/branches_/index' },
  1128: { icon: 'edit', page: 'office/membermenu/changeRecords/index' },
  1129: { icon: 'manage', page: 'office/membermenu/taxRating/index' },
  1130: { icon: 'heart', page: 'office/membermenu/creditRecord/index' },
  1131: { icon: 'star', page: 'office/membermenu/engineeringHonor/index' },
  1132: { icon: 'location', page: 'office/membermenu/recordLocation/index' },
  1133: { icon: 'report', page: 'office/membermenu/legalRisk/index', pace: SOON },
}

/** Sections that stand apart from a company's records. One entry of the server's menu may stand for two. */
const others: Record<number, [Group, Place[]]> = {
  1135: ['tiles', [{ icon: 'compass', page: 'office/luopan/luopan' }]],
  1063: ['tiles', [{ icon: 'handshake', page: 'office/cooperate/index' }]],
  1102: [
    'accounts',
    [
      { menu_id: 11021, menu_name: '授权费', icon: 'money', page: 'office/licensing/index' },
      { menu_id: 11022, menu_name: '工程管理费', icon: 'crane', page: 'office/manage/index' },
    ],
  ],
  1136: ['accounts', [{ icon: 'file', page: 'office/invoice/index' }]],
  1103: [
    'fees',
    [
      { menu_id: 11031, menu_name: '资质授权费', icon: 'shield', page: 'office/expensesAdjust/aptitude/index' },
      { menu_id: 11032, menu_name: '工程管理服务费', icon: 'hammer', page: 'office/projectFee/projectFeeList/index' },
    ],
  ],
}

/** Headings of other entries, and what only the web has. */
const hidden = [1, 100, 101, 103, 1118]

/** The server's menu as the office shows it, in its order. */
export function sectionsOf(menu: OfficeMenuEntry[]) {
  const groups: Record<Group, Section[]> = { tiles: [], records: [], accounts: [], fees: [] }
  for (const entry of menu) {
    if (hidden.includes(entry.menu_id)) continue
    const record = { pace: ROUTINE, ...(records[entry.menu_id] ?? { icon: 'task' }) } as Place
    const [group, places] = others[entry.menu_id] ?? ['records', [record]]
    groups[group].push(...places.map((place) => ({ ...entry, ...place })))
  }
  return groups
}
