import type { StoreKind } from '@/api/types/stores'

/** What a store is called, and whose place it has among the inviters. */
export const storeKinds = {
  1: { name: '服务中心', inviter: 'service' },
  2: { name: '图文店', inviter: 'twd' },
} as const satisfies Record<StoreKind, object>

/** Editions of a store, as servers number them. */
export const COMPANY = 1
export const PERSONAL = 2
export type Edition = typeof COMPANY | typeof PERSONAL

/** In the order of their tabs. */
export const editions = [
  { types: PERSONAL, name: '个人入驻', label: '个人' },
  { types: COMPANY, name: '企业入驻', label: '企业' },
] as const

/** From a page's address; anything unknown is a service centre. */
export const storeKind = (kind: number): StoreKind => (kind === 2 ? 2 : 1)

export const settleTitle = (kind: StoreKind, types: Edition) =>
  kind === 2 ? '图文店入驻' : types === COMPANY ? '城市合伙企业入驻' : '城市合伙人入驻'
