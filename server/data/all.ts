import type { Random } from '../core/random'
import { type AreaData, seedAreas } from './areas'
import { type ChatData, seedChat } from './chat'
import { type MemberData, seedMembers } from './members'
import { type NoticeData, seedNotices } from './notices'
import { type RecruitData, seedRecruit } from './recruit'

export interface Data extends AreaData, MemberData, ChatData, NoticeData, RecruitData {}

/** Seeded in this order: a topic may read what the ones above it made. */
export const topics: Record<string, (db: Data, random: Random) => void> = {
  areas: seedAreas,
  members: seedMembers,
  chat: seedChat,
  notices: seedNotices,
  recruit: seedRecruit,
}
