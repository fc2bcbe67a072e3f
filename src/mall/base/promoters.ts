import { promoters, type PromoterApplication, type PromoterLevel } from './endpoints'
import { mallRequest } from './request'

export const findApplication = () => mallRequest.get<{ user: { status: number } | null }>(promoters.job_apply_info.path)
export const findLevel = () => mallRequest.get<{ user: PromoterLevel | null }>(promoters.agentLevelList.path)

/** Resolves to why the application was refused, or to nothing when it was taken. */
export const applyAsPromoter = (application: PromoterApplication) =>
  mallRequest.post(promoters.job_apply.path, application).then(
    () => undefined,
    (error: string | { msg?: string }) => (typeof error === 'string' ? error : error?.msg) || '系统错误',
  )
