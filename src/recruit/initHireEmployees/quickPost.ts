import { api } from '@/api'
import { quietly } from '@/api/failure'
import type { Check } from '@/composables/forms/useSubmit'
import type { PostDraft } from '../hireEmployees/postDraft'
import { mobileChecks } from '../resume/expectations'

/** What a first post needs, in the order in which the member is told. */
export const quickChecks = ({ address, types, mobile }: PostDraft): Check[] => [
  [!address, '请选择工作地址'],
  [!types.length, '至少选择一种职位'],
  ...mobileChecks(mobile, '请查看您的联系方式是否正确'),
]

/** The next login doesn't lead to the guide again. Should this fail, it does. */
export const endGuide = () => quietly(api.login.help_completed({ status: 1 }))
