import { get, post } from '@/api/endpoint'
import { mallRequest } from './request'

export interface PromoterApplication {
  nickname: string
  real_name: string
  phone: string
}

/** The mall's promoters. */
export const promoters = {
  job_apply: post<PromoterApplication, null>('POST', 'user/job_apply'),
  /** `apply_state` -1 and 2: the member may apply. */
  job_apply_info: get<object, { user: { apply_state: number } | null }>('GET', 'user/job_apply_info'),
}

/** Resolves to why the application was refused, or to nothing when it was taken. */
export const applyAsPromoter = (application: PromoterApplication) =>
  mallRequest.post(promoters.job_apply.path, application).then(
    () => undefined,
    (error: string | { msg?: string }) => (typeof error === 'string' ? error : error?.msg) || '系统错误',
  )
