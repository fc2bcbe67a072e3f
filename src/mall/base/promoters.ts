import { promoters, type PromoterApplication } from './endpoints'
import { mallRequest } from './request'

/** Resolves to why the application was refused, or to nothing when it was taken. */
export const applyAsPromoter = (application: PromoterApplication) =>
  mallRequest.post(promoters.job_apply.path, application).then(
    () => undefined,
    (error: string | { msg?: string }) => (typeof error === 'string' ? error : error?.msg) || '系统错误',
  )
