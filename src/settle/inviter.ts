import type { StoreKind } from '@/api/types/stores'
import { parseQuery } from '@/navigation/links'
import { readStored, writeStored } from '@/storage/storage'
import { storeKinds } from './kinds'

interface Inviter {
  inviter_tel: string
  /** Their service centre, "0" for none. */
  sign_service_id: string
  /** The invitation still leads on to the store that it is for. */
  onlyJump: boolean
}

/** Who invited the member to settle in, for each kind of store. */
type Inviters = Record<'service' | 'twd', Inviter>

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    /** Kept until an application names them. */
    inviterMsg: Inviters
  }
}

export interface Invitation {
  /** 1 a construction company, 2 a service centre, 4 a print shop. */
  type: string
  inviter_tel: string
  sign_service_id: string
}

const invitedTo: Record<string, StoreKind | undefined> = { 2: 1, 4: 2 }

const nobody = (): Inviter => ({ inviter_tel: '', sign_service_id: '', onlyJump: true })

/** An invitation as a code or a link holds it: the query of the entry page. */
export function invitationIn(text: string): Invitation {
  const { type = '', inviter_tel = '', sign_service_id = '' } = parseQuery(text.split('?')[1] ?? '')
  return { type, inviter_tel, sign_service_id }
}

/** One inviter counts: the last. */
export function keepInviter({ type, inviter_tel, sign_service_id }: Invitation) {
  const kind = invitedTo[type]
  if (!kind) return
  const inviter = { inviter_tel, sign_service_id, onlyJump: true }
  writeStored('inviterMsg', { service: nobody(), twd: nobody(), [storeKinds[kind].inviter]: inviter })
}

function change(kind: StoreKind, fields: Partial<Inviter>) {
  const all = readStored('inviterMsg')
  const slot = storeKinds[kind].inviter
  if (all) writeStored('inviterMsg', { ...all, [slot]: { ...all[slot], ...fields } })
}

/** The store that an invitation leads to, once for each time that it comes. */
export function takeInvitedKind(type: string) {
  const kind = invitedTo[type]
  if (!kind || !readStored('inviterMsg')?.[storeKinds[kind].inviter].onlyJump) return
  change(kind, { onlyJump: false })
  return kind
}

/** As applications name them. */
export function inviterOf(kind: StoreKind) {
  const inviter = readStored('inviterMsg')?.[storeKinds[kind].inviter]
  return { partner_tel: inviter?.inviter_tel ?? '', partner_sign_service_id: inviter?.sign_service_id ?? '' }
}

/** The server knows the inviter now. */
export const forgetInviter = (kind: StoreKind) => change(kind, nobody())
