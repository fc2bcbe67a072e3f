import type { AuthorisedPerson } from '@/api/types/cooperation'
import type { Check } from '@/composables/forms/useSubmit'

const isMobile = (phone: string) => /^1\d{10}$/.test(phone)

/** Of an order that is written already: what can still be changed. `agent` is the phone of who looks after it. */
export const phoneChecks = (agent: string, customer: string): Check[] => [
  [agent && agent.length !== 11, '专人手机号码有误'],
  [customer.length !== 11, '客户手机号码有误'],
]

export const orderChecks = (agent: string, customer: AuthorisedPerson): Check[] => [
  ...phoneChecks(agent, customer.personal_tel),
  [!customer.personal_idcard_face, '请上传身份证人像面'],
  [!customer.personal_idcard_back, '请上传身份证国徽面'],
  [!isMobile(customer.personal_tel), '请输入客户手机号码'],
  [agent && !isMobile(agent), '请查看平台服务专属经人手机号码是否正确'],
]
