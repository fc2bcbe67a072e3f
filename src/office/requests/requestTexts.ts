import type { JointRequest } from '@/api/types/office'

export const isSent = ({ power_status }: Pick<JointRequest, 'power_status'>) => power_status === 1
export const isPaper = ({ power_type }: Pick<JointRequest, 'power_type'>) => power_type === 2

export const letterState = (request: Pick<JointRequest, 'power_type' | 'power_status'>) =>
  !request.power_type ? '未申请' : isSent(request) ? '已提交' : '待提交'
