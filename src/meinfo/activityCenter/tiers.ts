import dayjs from 'dayjs'
import type { Invitee } from '@/api/types/tasks'

/** Days of free urgent marks for so many invitations on one day; `at` is the tier's place on the bar. */
export const tiers = [
  { invites: 3, days: 1, at: 11 },
  { invites: 5, days: 2, at: 37 },
  { invites: 7, days: 3, at: 63 },
  { invites: 10, days: 7, at: 88 },
]

export const rewardDays = (invites: number) => tiers.filter((tier) => invites >= tier.invites).pop()?.days ?? 0

/** How much of the bar is filled, by invitations: it passes a tier's mark once that is reached. */
const fills = [0, 4, 8, 12, 25, 38, 51, 64, 72, 80, 100]
export const fillOf = (invites: number) => (invites >= 10 ? 100 : (fills[invites] ?? 0))

export interface InviteGroup {
  title: string
  users: Invitee[]
}

export const groupsOf = (groups: Record<string, Invitee[]> | undefined): InviteGroup[] =>
  Object.entries(groups ?? {}).map(([title, users]) => ({ title, users: users ?? [] }))

export const dayGroups = (days: Record<string, Invitee[]> | undefined) =>
  groupsOf(days).map(({ title, users }) => ({
    title: users[0]?.ymd ? dayjs(users[0].ymd).format('YYYY-MM-DD') : title,
    users,
  }))
