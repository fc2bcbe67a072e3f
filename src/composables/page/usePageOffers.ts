import { onLoad, onUnload } from '@dcloudio/uni-app'
import type { JobFilter } from '@/api/types/jobs'
import type { ResumeProject } from '@/api/types/resume'
import type { WorkerFilter } from '@/api/types/workers'
import { isLeaving } from '@/navigation/navigate'
import type { AreaEntry, ChosenArea } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'

/** What a page lets the page above it call: a picker hands its choice back this way. */
export interface PageOperations {
  chooseCity(areas: ChosenArea[]): void
  backPageCity(areas: AreaEntry[]): void
  backPageType(types: WorkType[], indexFil?: number): void
  backPageIntroduce(introduction: { member_introduce: string; member_certificate: string[] }): void
  getJobProjectList(projects: ResumeProject[]): void
  member_resume_info(): void
  agreementBack(readToEnd: boolean): void
  workerFilter(filter: WorkerFilter): void
  positionFilter(filter: JobFilter): void
  removeFromList(id: number): void
  showGzhModel(): void
  cooperate(company: { id: number; company_name: string }): void
  selectIndustry(trade: { job_name: string }): void
}

const offers = new Map<unknown, Partial<PageOperations>>()
const pageBelow = (depth: number) => getCurrentPages().at(-1 - depth)

/** Offers operations of this page to the page that it opens. */
export function offer(operations: Partial<PageOperations>) {
  let page: unknown
  onLoad(() => {
    page = pageBelow(0)
    offers.set(page, { ...offers.get(page), ...operations })
  })
  onUnload(() => offers.delete(page))
}

function call<Name extends keyof PageOperations>(page: unknown, name: Name, args: Parameters<PageOperations[Name]>) {
  const operation = offers.get(page)?.[name] as ((...given: typeof args) => void) | undefined
  operation?.(...args)
  return Boolean(operation)
}

/** Calls an operation of the page directly below; false when it offers none of that name. */
export const handBack = <Name extends keyof PageOperations>(name: Name, ...args: Parameters<PageOperations[Name]>) =>
  !isLeaving() && call(pageBelow(1), name, args)

/** Calls it on the nearest page below that offers it; gives how many pages lie over that one, 0 for none. */
export function handFarBack<Name extends keyof PageOperations>(name: Name, ...args: Parameters<PageOperations[Name]>) {
  if (isLeaving()) return 0
  for (let depth = 1; depth < getCurrentPages().length; depth++) if (call(pageBelow(depth), name, args)) return depth
  return 0
}

/** Does so when this page goes, be it by its arrow, the back key or a gesture; `args` may give nothing to tell. */
export function handBackOnLeave<Name extends keyof PageOperations>(name: Name, args: () => Parameters<PageOperations[Name]> | undefined) {
  let below: unknown
  onLoad(() => (below = pageBelow(1)))
  onUnload(() => {
    const given = args()
    if (given) call(below, name, given)
  })
}
