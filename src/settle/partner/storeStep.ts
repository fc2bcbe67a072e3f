import type { SettledStore } from '@/api/types/settling'
import { PERSONAL } from '../kinds'

const APPROVED = 1
const REFUSED = 2

/** What a store waits for, or what its owner can do next. */
interface StoreStep {
  note?: string
  action?: 'upgrade' | 'sign'
}

export const isRefused = ({ sign_service_state }: Pick<SettledStore, 'sign_service_state'>) => sign_service_state === REFUSED

export function nextStep({ sign_service_state: state, types, esign_ok_pdf_file }: SettledStore): StoreStep {
  if (state === 0) return { note: '平台审核中' }
  if (state !== APPROVED) return {}
  if (types === PERSONAL) return { action: esign_ok_pdf_file ? 'upgrade' : 'sign' }
  return esign_ok_pdf_file ? {} : { note: '企业版合同待签署' }
}
