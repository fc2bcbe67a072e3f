/** Decides over the next answers on one path, written as in the endpoint tables. */
export interface Order {
  path: string
  times?: number
  /** Milliseconds. */
  delay?: number
  status?: number
  code?: number
  message?: string
  body?: unknown
  drop?: boolean
}

interface SeenRequest {
  method: string
  path: string
  /** The fields of address and body together. */
  query: Record<string, unknown>
  headers: Record<string, string>
}

/** The stand-in's switchboard. */
export function connectStandin(address: string) {
  async function send<Answer>(method: string, path: string, body?: object): Promise<Answer> {
    const response = await fetch(`${address}/standin/${path}`, { method, body: body && JSON.stringify(body) })
    return response.json() as Promise<Answer>
  }

  return {
    reset: () => send('POST', 'reset'),
    login: (phone: string) => send<{ token: string; member_id: number; mall_token: string }>('POST', 'login', { phone }),
    /** Ends the member's login at the mall alone. */
    endMallLogin: (phone: string) => send('POST', 'end-mall-login', { phone }),
    /** From now on every list is empty and every record missing, but for the answers on these paths. */
    tellNothing: (except: string[]) => send('POST', 'nothing', { except }),
    /** From now on numbers and flags come as texts, times in words, and nothing as an empty text. */
    spellOtherwise: () => send('POST', 'spelling'),
    next: (order: Order) => send('POST', 'next', order),
    /** Tells of every order that came to nothing. */
    inVain: async () => (await send<string[]>('GET', 'unasked')).map((path) => `nothing asked for ${path}`),
    requests: (path = '') => send<SeenRequest[]>('GET', `requests?path=${encodeURIComponent(path)}`),
    forgetRequests: () => send('DELETE', 'requests'),
    /** Pays as the payment service does, "promotion/7" for instance. */
    pay: (order: string) => fetch(`${address}/pay/${order}`, { method: 'POST' }),
    /** Somebody writes to another member, or into a group, without an app. */
    write: (from: string, to: string, texts: string[]) => send('POST', 'chat/write', { from, to, texts }),
    /** Takes back the last message there. */
    recall: (from: string, to: string) => send('POST', 'chat/recall', { from, to }),
    /** The last code sent to this phone. */
    smsCode: async (phone: string) => (await send<{ code: string }>('GET', `sms?phone=${phone}`)).code,
  }
}
