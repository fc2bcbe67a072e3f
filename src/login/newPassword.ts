import { api } from '@/api'
import { sendOrFind } from '@/api/renewals'
import type { Account } from './AccountForm.vue'

/** Sends an account's new password. When the answer gets lost, a login shows whether it has arrived. */
export const sendPassword = ({ phone, password }: Account, send: () => Promise<unknown>) =>
  sendOrFind(send, () => api.login.loginByAccount.post({ username: phone, password }))
