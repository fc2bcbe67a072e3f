import { fullAddresses } from '../../core/addresses'

/** An open socket of a chat client. */
export interface Connection {
  /** Where the client reaches the stand-in. */
  address: string
  /** Anew at each start of the app, and the same after a cut. */
  device: string
  /** A member's phone and browser may be signed in beside each other. */
  platform: string
  /** Who is signed in, if anybody. */
  userID?: string
  send(text: string): void
}

export const connections = new Set<Connection>()

export const isOnline = (userID: string) => [...connections].some((connection) => connection.userID === userID)

export const write = ({ send, address }: Connection, servcmd: string, seq: number, body: object) =>
  send(fullAddresses(JSON.stringify({ head: { servcmd, seq }, body }), address))

let events = 0

/** Tells a client what it hasn't asked for. */
export const push = (connection: Connection, event: object) => write(connection, 'im_open_push.msg_push', ++events, { EventArray: [event] })

/** Tells all clients of a member, but for the one that has brought it about. */
export function tell(userID: string, event: object, except?: Connection) {
  for (const connection of connections) {
    if (connection.userID === userID && connection !== except) push(connection, event)
  }
}
