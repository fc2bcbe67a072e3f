import type { IconName } from '@/components/icons'

/** Who applies on a page, and follows on others what became of it. */
export type Applicant = 'franchisees' | 'supplier'
export const pageOf = <Page extends 'index' | 'state' | 'record'>(applicant: Applicant, page: Page) =>
  `pages_d/users/${applicant}/${page}` as const

const TAKEN = 1
const REFUSED = 2

interface Stage {
  name: string
  note: string
  icon: IconName
}

const stages: Record<number, Stage> = {
  0: { name: '待审核', note: '资料已提交，我们会尽快审核', icon: 'clock' },
  [TAKEN]: { name: '审核通过', note: '恭喜，您的申请已通过', icon: 'check' },
  [REFUSED]: { name: '审核未通过', note: '请根据原因修改后重新提交', icon: 'close' },
}

/** Where the review of an application stands. */
export const stageOf = ({ status }: { status: number }) => stages[status]
export const isTaken = ({ status }: { status: number }) => status === TAKEN
export const isRefused = ({ status }: { status: number }) => status === REFUSED
