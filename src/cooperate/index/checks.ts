import { BARRED } from '../blacklist'
import { OWN_PROJECT, type Project } from '../project'

/** What events call a missing answer, and what the user is told of it. */
type Gap = [key: string, notice: string]

const rules: [key: string, notice: string, isMissing: (project: Project) => boolean][] = [
  ['pro_unit', '请输入发标企业名称', ({ company_type, pro_unit }) => company_type === OWN_PROJECT && !pro_unit.trim()],
  ['pro_name', '请输入项目名称', ({ pro_name }) => !pro_name.trim()],
  ['company_address', '请选择项目地点', ({ company_address }) => !company_address],
  ['qualifications', '请选择所需资质', ({ qualificationsList }) => !qualificationsList.length],
  ['bid_date', '请选择开标日期', ({ type, bid_date }) => type === 1 && !bid_date],
]

const barred: Gap = ['company_black', BARRED]

/** In the order in which the user is told. */
export const gapsIn = (project: Project, isBarred: boolean): Gap[] => [
  ...rules.filter(([, , isMissing]) => isMissing(project)).map(([key, notice]): Gap => [key, notice]),
  ...(isBarred ? [barred] : []),
]

/** How much of the form is filled in, in percent. Sum and files count too, though they may be left out. */
export function progressOf({ company_type, type, bid_price, files }: Project, gaps: Gap[]) {
  const total = company_type !== OWN_PROJECT ? 7 : type === 1 ? 9 : 8
  const missing = gaps.length + (bid_price ? 0 : 1) + (files.length ? 0 : 1)
  return Math.round((100 / total) * (total - missing))
}
