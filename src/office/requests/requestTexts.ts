import type { JointRequest } from '@/api/types/office'

export const isSent = ({ power_status }: Pick<JointRequest, 'power_status'>) => Number(power_status) === 1
export const isPaper = ({ power_type }: Pick<JointRequest, 'power_type'>) => Number(power_type) === 2

export const letterState = (request: Pick<JointRequest, 'power_type' | 'power_status'>) =>
  !Number(request.power_type) ? '未申请' : isSent(request) ? '已提交' : '待提交'
