import type { PageView } from '@/api/collect'
import type { RecruitingCompany } from '@/api/types/jobs'
import type { MemberRoles, ProfileUpdate } from '@/api/types/identity'
import type { OpenPayment } from '@/composables/openPayments'
import type { KeptText } from '@/meinfo/message/room/outbox'
import type { Drafts } from '@/settle/addcompany/drafts'
import type { Inviters } from '@/settle/inviter'
import type { MallUser } from '@/store/app'
import type { AreaEntry, ChosenArea, LocatedArea, LocatedPlace } from './areas'

interface Entry<Value> {
  owner: 'phone' | 'member'
  /** Carries the type; never set. */
  value?: Value
}

/** Stays on the phone, whoever uses it. */
const phone = <Value>(): Entry<Value> => ({ owner: 'phone' })
/** Goes when the member goes. */
const member = <Value>(): Entry<Value> => ({ owner: 'member' })

/** Everything that the app stores, and whose it is. */
export const storedKeys = {
  // The login.
  token: member<string>(),
  loginType: member<string>(),
  userPhone: member<string>(),
  member_id: member<number | string>(),
  handler: member<Partial<MemberRoles>>(),
  isRealName: member<boolean>(),
  isOffice: member<number | false>(),
  /** Whose tax ratings the office opens. */
  office_compMes: member<{ name: string; code: string }>(),

  // Who brought the member here; kept until a login tells the server.
  shareInfo: phone<Partial<ProfileUpdate>>(),
  shareUserPhone: member<string>(),
  /** Who invited to publish a post; kept until one is published. */
  inviter_id: phone<string>(),
  dyChannel: phone<string>(),
  jaspid: phone<string>(),

  // The place.
  locMes: phone<LocatedPlace | null>(),
  locCityId: phone<LocatedArea>(),
  indexLocPop: phone<boolean>(),
  cityList: phone<AreaEntry[]>(),
  cooCity: phone<Pick<AreaEntry, 'area_id' | 'area_name' | 'area_parent_id'>[]>(),

  // The job board and its search.
  recruitId: phone<1 | 2 | 3>(),
  resumeWorkListCity: member<ChosenArea[]>(),
  workListCity: member<ChosenArea[]>(),
  subpackageWorkListCity: member<ChosenArea[]>(),
  searchName: member<string>(),
  wokerSearchName: member<string>(),
  searchHistryList: member<string[]>(),
  workerSearchHistryList: member<{ searchName: string; historyName: string; activeList: ChosenArea[] }[]>(),
  searchList: member<string[]>(),
  searchCity: member<ChosenArea[]>(),
  workerHiddenTitle: member<string>(),
  workerCityName: member<string>(),
  companyShowMes: member<RecruitingCompany>(),
  callBackSuccess: member<number>(),
  showOut: phone<number>(),

  // Qualifications and cooperation.
  /** Set once the guide of the search has been seen. */
  cooperateSearch: phone<string>(),
  /** JSON text of the project that the member has put aside. */
  coopeate_: member<string>(),

  // Partners.
  /** The store that the member chose last. */
  sign_service_id: member<number>(),
  /** Who invited to settle in; kept until an application names them. */
  inviterMsg: phone<Inviters>(),
  /** Applications that were put aside, of service centres and of print shops. */
  settle_1: member<Drafts>(),
  settle_2: member<Drafts>(),

  // Messages.
  imRoomId: member<string>(),
  /** Written in chat rooms and not sent yet. */
  unsentTexts: member<KeptText[]>(),
  /** Any value: the messages tab shows its chats next. */
  messageTab: member<string | number>(),

  // The app itself.
  isNet: phone<boolean>(),
  pageViewList: phone<PageView[]>(),
  showPermission: phone<number | string>(),
  stopVersion: phone<{ date: number; lastVcode: number }>(),
  /** Downloaded files by their remote addresses. */
  downFileList: member<{ fileId: string; filePath: string }[]>(),
  /** The web page that the app shows, or showed last. */
  weburl: member<string>(),
  openPayments: member<OpenPayment[]>(),

  // The mall.
  mallToken: member<string>(),
  mallTokenExpires: member<number>(),
  UID: member<number>(),
  USER_INFO: member<MallUser>(),
  ShopCity: member<Record<string, unknown>>(),
  authIng: member<boolean>(),
  login_back_url: member<string>(),
  pagesHome: member<number>(),
  spid: phone<string>(),
  BASIC_CONFIG: phone<Record<string, string>>(),
  wechatStatus: phone<number>(),
  copyNameInfo: phone<string>(),
  copyImageInfo: phone<string>(),
  navigation: phone<number>(),
  statusColor: phone<number>(),
  viewColor: phone<string>(),
}

export type StoredKey = keyof typeof storedKeys
export type Stored<Key extends StoredKey> = Exclude<(typeof storedKeys)[Key]['value'], undefined>
