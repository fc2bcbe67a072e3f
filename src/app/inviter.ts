import { api } from '@/api'
import { quietly } from '@/api/failure'
import type { ProfileUpdate } from '@/api/types/identity'
import { readStored, removeStored } from '@/storage/storage'

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    /** Kept until a login tells the server. */
    shareInfo: Partial<ProfileUpdate>
  }
}

/** Members who came through the short-video platform. */
const FROM_SHORT_VIDEO = 3

/** Tells the server who invited the new member, and from which activity. */
export function bindInviter() {
  return Promise.all([bindShare(), claimActivityBenefit()].map(quietly))
}

async function bindShare() {
  const share = readStored('shareInfo')
  if (!share) return
  const place = readStored('locCityId')
  try {
    await api.me.updateUserInfo.post({
      inviter: share.inviter,
      inviter_qr_id: share.inviter_qr_id ?? '',
      inviter_jc_uid: share.inviter_jc_uid ?? '',
      inviter_type: share.inviter_type ?? '',
      member_type: readStored('dyChannel') ? FROM_SHORT_VIDEO : (share.member_type ?? ''),
      ...(place && { member_cityid: place.cityId, member_provinceid: place.provinceId }),
    })
  } finally {
    removeStored('dyChannel', 'shareInfo')
  }
}

/** Who logs in at the card of a company counts as one of them, too. */
export async function countAsShortVideo() {
  await api.me.updateUserInfo.post({ member_type: FROM_SHORT_VIDEO })
  removeStored('dyChannel')
}

async function claimActivityBenefit() {
  const jaspid = readStored('jaspid')
  if (!jaspid) return
  try {
    await api.me.check_can_get_benefit({ jaspid })
  } finally {
    removeStored('jaspid')
  }
}
