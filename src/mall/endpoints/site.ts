import type { Id } from '@/api/types/values'
import type { MallUser } from '@/store/mallLogin'
import type { Block, CategoryTabs, CombinedHeader, SearchHeader } from '../blocks'
import { get, openGet } from '../endpoint'
import type { Coupon } from './goods'

export interface LaidOutPage {
  title?: string
  /** Address of a picture, or a colour. */
  pageStyle?: string
  /** How the picture lies: 1 repeated downwards, 2 stretched over the page, else once. */
  bgTabVal?: number
  homeCombData?: CombinedHeader | null
  headerSerchCombData?: SearchHeader | null
  cateNavData?: CategoryTabs | null
  product_video_status?: number
  styleConfig: Block[] | null
  couponObj?: { image: string; list: Coupon[] } | null
}

export interface MenuEntry {
  name: string
  pic: string
  url: string
}

export interface Menu {
  title: string
  list: MenuEntry[]
}

/** How the user centre is laid out; the numbers choose among its looks. */
export interface UserPage {
  member: { type?: number; property?: number[]; perShowType?: boolean; headerBg?: string } | null
  order: { type?: number; orderStyle?: number } | null
  orderStatic: { type?: number } | null
  poster: { image: string; url: string }[]
  menu: (Menu & { type?: number }) | null
  merMenu?: Menu | null
  agentMenu?: Menu | null
  storeMenu?: Menu | null
  routineContact?: number
  balanceStatus?: number
}

export const site = {
  getLogo: openGet<object, Record<string, string>>('site/logo'),
  copyRight: openGet<object, { wechat_status: number; copyrightContext: string; copyrightImage: string }>('site/copyright'),
  colorChange: openGet<object, { status: number; navigation: number }>('site/colour/color_change'),
  /** The layout of the category page. */
  getDiyProduct: openGet<object, { level: number; index: number }>('site/category'),
  silenceBindingSpread: get<{ spid: string }, MallUser>('user/spread'),

  /** Without `id` the home. */
  getPageBlocks: openGet<{ id?: Id }, LaidOutPage | null>('page/blocks'),
  getUserPage: openGet<object, UserPage | null>('page/user_centre'),
  /** "user", "privacy", "member", "franchise", "supplier" or "distributor". */
  getAgreementText: openGet<{ type: string }, { title: string; content: string } | null>('site/agreement'),
}

/** Files go to these as forms; see `uploads.ts`. */
export const uploadPaths = { image: 'upload/image', video: 'upload/video' }
