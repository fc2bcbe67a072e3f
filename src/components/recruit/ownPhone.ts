import { api } from '@/api'
import { logins } from '@/app/session'
import { readStored, writeStored } from '@/utils/storage'

/** The member's own number, from which they call. */
export async function ownPhone(): Promise<string> {
  const stored = readStored('userPhone')
  if (stored) return stored
  const asked = logins.value
  const { result } = await api.common.userInfo.post()
  // Somebody else may have logged in meanwhile.
  if (asked !== logins.value) return ownPhone()
  const mobile = result.member_mobile ?? ''
  writeStored('userPhone', mobile)
  return mobile
}
