import type { AreaEntry, ChosenArea, LocatedArea, LocatedPlace } from '@/utils/areas'

/** Everything that the app stores, by its key. What has a type of a feature or a store is declared there. */
export interface StoredKeys {
  // The login.
  token: string
  loginType: string
  userPhone: string
  member_id: number | string
  isRealName: boolean
  isOffice: number | false
  /** Whose tax ratings the office opens. */
  office_compMes: { name: string; code: string }
  /** Forms that were begun and not sent, by what they are for. */
  typed: Record<string, unknown>
  /** What waits for members who are not logged in, by their ids, and since when. */
  away: Record<string, Partial<StoredKeys> & { since?: number }>

  // Who brought the member here; kept until a login tells the server.
  shareUserPhone: string
  /** Who invited to publish a post; kept until one is published. */
  inviter_id: string
  dyChannel: string
  jaspid: string

  // The place.
  locMes: LocatedPlace | null
  locCityId: LocatedArea
  indexLocPop: boolean
  cityList: AreaEntry[]
  cooCity: Pick<AreaEntry, 'area_id' | 'area_name' | 'area_parent_id'>[]

  // The job board and its search.
  recruitId: 1 | 2 | 3
  resumeWorkListCity: ChosenArea[]
  workListCity: ChosenArea[]
  subpackageWorkListCity: ChosenArea[]
  searchName: string
  wokerSearchName: string
  searchHistryList: string[]
  workerSearchHistryList: { searchName: string; historyName: string; activeList: ChosenArea[] }[]
  searchList: string[]
  searchCity: ChosenArea[]
  workerHiddenTitle: string
  workerCityName: string
  callBackSuccess: number
  showOut: number

  // Qualifications and cooperation.
  /** Set once the guide of the search has been seen. */
  cooperateSearch: string
  /** JSON text of the project that the member has put aside. */
  coopeate_: string

  // Partners.
  /** The store that the member chose last. */
  sign_service_id: number

  // Messages.
  imRoomId: string
  /** Any value: the messages tab shows its chats next. */
  messageTab: string | number

  // The app itself.
  /** The chat user whose notices this phone gets. */
  noticesOf: string
  /** The tab of the browser that holds the chat: the last one that has signed in. */
  chatTab: string
  isNet: boolean
  showPermission: number | string
  stopVersion: { date: number; lastVcode: number }
  /** Downloaded files by their remote addresses. */
  downFileList: { fileId: string; filePath: string }[]
  /** The payment page that the app shows, or showed last. */
  weburl: string

  // The mall.
  mallToken: string
  mallTokenExpires: number
  UID: number
  /** The video whose comments or goods were opened last, and how many comments it had. */
  videoID: number
  pinlunNum: number
  ShopCity: Record<string, unknown>
  authIng: boolean
  login_back_url: string
  pagesHome: number
  spid: string
  BASIC_CONFIG: Record<string, string>
  wechatStatus: number
  copyNameInfo: string
  copyImageInfo: string
  navigation: number
  statusColor: number
  viewColor: string
  diyCategory: { level: number; index: number }
}

export type StoredKey = keyof StoredKeys
export type Stored<Key extends StoredKey> = StoredKeys[Key]

/**
 * What members wrote, began or paid: it waits for them while they are away, and nobody else finds it. No tokens,
 * no numbers of papers and cards.
 */
export const memberKeys: StoredKey[] = [
  'searchHistryList',
  'workerSearchHistryList',
  'coopeate_',
  'sign_service_id',
  'settle_1',
  'settle_2',
  'unsentTexts',
  'ledger',
  'goodsSearches',
  'typed',
  // Whose link they have opened.
  'shareInfo',
  'inviter_id',
  'inviterMsg',
  'jaspid',
]

/** They stay on the phone, whoever uses it; all others go with the login. */
export const phoneKeys: StoredKey[] = [
  'away',
  'noticesOf',
  'chatTab',
  'dyChannel',
  'locMes',
  'locCityId',
  'indexLocPop',
  'cityList',
  'cooCity',
  'recruitId',
  'showOut',
  'cooperateSearch',
  'isNet',
  'pageViewList',
  'showPermission',
  'stopVersion',
  'spid',
  'BASIC_CONFIG',
  'wechatStatus',
  'copyNameInfo',
  'copyImageInfo',
  'navigation',
  'statusColor',
  'viewColor',
  'diyCategory',
  'sides',
]
