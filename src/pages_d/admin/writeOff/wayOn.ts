import type { VerifyResult, WriteOffEntry } from '@/mall/endpoints/writeOff'
import type { Route } from '@/navigation/routes'

/** Who writes off: goes with every call, and on to every page. */
export const ADMIN = 1
export const DRIVER = 2
export const LOOK_UP = 3
export const STAFF = 4

/** Where they work. */
const homes: Record<number, Route> = {
  [DRIVER]: 'pages_d/admin/distribution/index',
  [STAFF]: 'pages_d/admin/work/store',
}
export const homeOf = (auth: number): Route => homes[auth] ?? 'pages_d/admin/work/index'

/** Of an entry: its state, and its kind. */
export const WRITTEN_OFF = 2
export const CARD_ORDER = 11

/** Kinds of what was bought. */
export const CARD = 4
export const BENEFITS = 5
export const SERVICE = 6

/** Digits, or an address that hands them over as `code`. */
export const codeIn = (text: string) => /code(?:=|%3D)(\d+)/i.exec(text)?.[1] ?? text.trim()

export function faultOf(code: string) {
  if (!code) return '请输入核销码'
  return /^\d+$/.test(code) ? '' : '请输入正确的核销码'
}

/** A page, or what there is to say in place of one. */
type Way = [route: Route, query: Record<string, string | number>] | string

type Found = VerifyResult & { code: string; first: WriteOffEntry; count: number }

const isDone = ({ first, product_type }: Found) => first.status === WRITTEN_OFF && product_type !== CARD
const toList = ({ auth, code }: Pick<Found, 'auth' | 'code'>): Way => ['pages_d/admin/distribution/scanning/index', { auth, code }]

/** By what a code belongs to. */
const ways: Record<string, (found: Found) => Way> = {
  reservation: ({ first }) => ['pages_d/admin/reservation_details/index', { id: first.id }],
  order(found) {
    const {
      auth,
      code,
      count,
      first: { id },
      product_type,
    } = found
    if (isDone(found)) return '该订单已核销'
    if (product_type === SERVICE) return ['pages_d/admin/reservation_write/index', { id, auth }]
    return ['pages_d/admin/distribution/scanning/detail/index', { id, auth, code, let: count }]
  },
}

/** Where a code that was looked up is written off. */
export function wayOn(result: VerifyResult | null, code: string): Way {
  const [first] = result?.data ?? []
  if (result?.verify_code_type === 'user') return toList({ ...result, code })
  if (!result || !first) return '没有可核销的内容'
  const way = ways[result.verify_code_type]
  if (!way && result.product_type) return '没有可核销的内容'
  return (way ?? toList)({ ...result, code, first, count: result.data!.length })
}
