import { api } from '@/api'

const APPROVED = 2

/** Whether the platform has taken the member on as a promoter. */
export const isPromoter = async () => (await api.me.identity_apply_info()).result?.apply_state === APPROVED
