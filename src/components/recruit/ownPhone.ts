import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { readStored, writeStored } from '@/storage/storage'

/** The member's own number, from which they call. */
export async function ownPhone(): Promise<string> {
  const stored = readStored('userPhone')
  if (stored) return stored
  const mobile = readRecord(await api.common.userInfo.post())?.member_mobile ?? ''
  writeStored('userPhone', mobile)
  return mobile
}
