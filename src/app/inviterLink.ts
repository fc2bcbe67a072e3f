import { parseQuery } from '@/navigation/links'
import { writeStored } from '@/storage/storage'

type Query = Record<string, string | undefined>

/** Who a shared link or a scanned code names as the inviter, or nothing. */
export function inviterOf(query: Query) {
  const scene: Query = query.scene ? parseQuery(query.scene) : {}
  const inviter = query.sharePhone || query.shareUserPhone || query.inviter || scene.phone || scene.inviter
  if (!inviter) return null
  return {
    inviter,
    inviter_qr_id: query.inviter_qr_id || scene.qr_id || '',
    inviter_qr_use: query.inviter_qr_use || '',
    inviter_jc_uid: query.inviter_jc_uid || '',
    inviter_type: query.inviter_type || query.i_type || scene.i_type || scene.inviter_type || '',
    member_type: query.member_type || '',
  }
}

/** Keeps the inviter, and the shared activity, until the next login tells the server of them. */
export function keepInviter(query: Query) {
  const inviter = inviterOf(query)
  if (inviter) writeStored('shareInfo', inviter)
  if (query.jaspid) writeStored('jaspid', query.jaspid)
}
