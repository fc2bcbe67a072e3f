/** What becomes of a request. */
interface Fate {
  /** When the server does what it asks for, if at all. */
  works?: 'now' | 'later'
  /** What the app gets in place of the server's answer, or when. */
  hears?: 'later' | { errMsg: string } | { statusCode: number; data: object }
  /** The phone knows that it has no network. */
  isOffline?: boolean
}

const lost = { errMsg: 'request:fail timeout' }
const busy = { statusCode: 200, data: { code: 100, message: '系统繁忙', status: 400, msg: '系统繁忙' } }
const badGateway = { statusCode: 502, data: { code: 502, message: 'Bad Gateway', status: 502 } }

const fates = {
  'is answered': { works: 'now' },
  'is answered late': { works: 'now', hears: 'later' },
  'arrives late': { works: 'later', hears: 'later' },
  'never leaves an Android phone': { hears: { errMsg: 'request:fail abort statusCode:-1' }, isOffline: true },
  'never leaves an iPhone': { hears: { errMsg: 'request:fail -1009' } },
  'never arrives': { hears: lost },
  'loses its answer': { works: 'now', hears: lost },
  'arrives late, and loses its answer': { works: 'later', hears: lost },
  'is refused by a busy server': { hears: busy },
  'meets a bad gateway': { hears: badGateway },
  'is done behind a bad gateway': { works: 'now', hears: badGateway },
} satisfies Record<string, Fate>

export type FateName = keyof typeof fates
export const fateNames = Object.keys(fates) as FateName[]
export const fateOf = (name: FateName = 'is answered'): Fate => fates[name]

/** As the platform and the mall write it. */
export const answerWith = (result: unknown) => ({
  statusCode: 200,
  data: { code: 200, message: '', result, status: 200, msg: '', data: result },
})
