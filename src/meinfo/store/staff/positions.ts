import type { StaffRow } from '@/api/types/stores'

export const positions = ['店长', '业务员'] as const
export type Position = (typeof positions)[number]

type Person = Pick<StaffRow, 'name' | 'tel' | 'position'>

/** Who looks at the staff: their phone, and whether they are the store's shop owner. */
export interface Viewer {
  phone: string
  isShopOwner: boolean
}

const warning = (name: string, done: string, question: string) =>
  `每个门店仅允许存在一个店长，${name}${done}后，将取消您的店长身份且无法看到此页面， 请确认是否将${name}${question}？`

/** What is asked before somebody goes, and whether the viewer loses the store with it. */
export function removalOf({ name, tel }: Person, { phone }: Viewer) {
  const leaves = tel === phone
  return { leaves, question: leaves ? warning(name, '删除', '删除') : `确认要删除“${name}”吗？` }
}

/** A store has one shop owner: who makes another one, or gives it up, loses the store. */
export function changeOf({ name, tel }: Person, next: Position, { phone, isShopOwner }: Viewer) {
  const leaves = tel === phone ? next === '业务员' : next === '店长' && isShopOwner
  return { leaves, question: leaves ? warning(name, '设置', `设为${next}`) : undefined }
}
