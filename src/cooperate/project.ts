import type { StoredOrder } from '@/api/types/cooperation'
import type { CooperationMode } from '@/api/types/enterprises'
import type { Id } from '@/api/types/values'
import { noFilter, type CompanyFilter, type NoBuild } from '@/components/cooperation/companyFilter'
import { readExtras } from '@/components/cooperation/orderExtras'
import { modes, openingDay, placeText, type OrderFacts } from '@/components/cooperation/orderFacts'
import { amountIn } from '@/components/form/amount'
import { textOf, type TreePath } from '@/components/tree/paths'

export const PUBLIC_TENDER = 2
export const OWN_PROJECT = 1

/** Who made the order possible: 1 an agent, 2 a print shop. */
type AgentKind = 1 | 2

/** The project of an order, and what its company must be able to do. */
export interface Project extends Omit<CompanyFilter, 'region'> {
  company_type: typeof PUBLIC_TENDER | typeof OWN_PROJECT
  /** 1 joint bidding, 2 joint building; a public tender is always bid for. */
  type: CooperationMode
  /** Who invites the tenders, for projects of enterprises. */
  pro_unit: string
  pro_name: string
  pro_num: string
  /** The place as the user reads it, and its province and city. */
  company_address: string
  address_: string[]
  pro_province_id: Id
  pro_city_id: Id
  pro_area_id: Id
  /** GCJ-02; empty until it is found. */
  pro_longitude: string
  pro_latitude: string
  /** 1 chosen as a region, 2 on the map. */
  locTabIndex: 1 | 2
  /** "2027-01-31", UNDATED or empty. */
  bid_date: string
  /** Addresses of the tender's files. */
  files: string[]
  jlr_type: AgentKind
  jlr_phone: string
  sign_service_id: Id
}

declare module '@/store/cooperation' {
  interface EnteredProject extends Project {}
}

export function newProject(): Project {
  const { region: _, ...needs } = noFilter()
  return {
    ...needs,
    company_type: PUBLIC_TENDER,
    type: 1,
    pro_unit: '',
    pro_name: '',
    pro_num: '',
    company_address: '',
    ...noPlace(),
    bid_date: '',
    files: [],
    jlr_type: 1,
    jlr_phone: '',
    sign_service_id: '',
  }
}

/** All that is known of a project's place but its text. */
export const noPlace = () => ({
  address_: [] as string[],
  pro_province_id: '' as Id,
  pro_city_id: '' as Id,
  pro_area_id: '' as Id,
  pro_longitude: '',
  pro_latitude: '',
  locTabIndex: 2 as 1 | 2,
})

/** Texts, lists and numbers as older versions and servers spell them. */
type Spelled = { [Key in keyof Project]?: unknown }

const text = (value: unknown) => (value === null || value === undefined ? '' : String(value))
const list = <Entry>(value: unknown) => (Array.isArray(value) ? (value as Entry[]) : [])
const parts = (value: unknown) => (Array.isArray(value) ? value.map(String) : text(value).split('_').filter(Boolean))
const oneOr2 = (value: unknown, otherwise: 1 | 2) => (Number(value) === 1 ? 1 : Number(value) === 2 ? 2 : otherwise)
const digits = (value: unknown) => amountIn(text(value))?.split('.')[0] ?? ''

/** A project as it was stored or sent; what is missing is as in a new one. */
export function readProject(given: Spelled): Project {
  const blank = newProject()
  const texts = [
    'pro_unit',
    'pro_name',
    'pro_num',
    'company_address',
    'pro_province_id',
    'pro_city_id',
    'pro_area_id',
    'pro_longitude',
    'pro_latitude',
    'bid_date',
    'jlr_phone',
    'sign_service_id',
    'pro_type',
    'bid_begin_time',
    'bid_end_time',
  ] as const
  return {
    ...blank,
    ...Object.fromEntries(texts.map((key) => [key, text(given[key])])),
    company_type: oneOr2(given.company_type, PUBLIC_TENDER),
    type: oneOr2(given.type, 1),
    address_: parts(given.address_),
    locTabIndex: oneOr2(given.locTabIndex, 2),
    qualificationsList: list(given.qualificationsList),
    personnelList: list(given.personnelList),
    personal_no_build: text(given.personal_no_build) as NoBuild,
    files: list(given.files),
    bid_price: digits(given.bid_price),
    pro_start: digits(given.pro_start),
    pro_end: digits(given.pro_end),
    pro_min_num: Number(given.pro_min_num) || 0,
    dateIndex: Number(given.dateIndex) || 0,
    jlr_type: oneOr2(given.jlr_type, 1),
  }
}

/** The project of an order that the server has. */
export function projectOf(order: StoredOrder): Project {
  const extras = readExtras(order.extend_text)
  return readProject({
    ...order,
    ...extras,
    qualificationsList: extras.qualifications,
    bid_date: openingDay(order.bid_date),
    files: fileList(order.pro_file),
    personal_no_build: extras.personal_no_build || '0',
  })
}

const fileList = (addresses: string | null | undefined) => (addresses ?? '').split(',').filter(Boolean)

/** What the list of companies is narrowed by. */
export function needsOf(project: Project): CompanyFilter {
  const keys = Object.keys(noFilter()).filter((key) => key !== 'region') as (keyof Project)[]
  const needs = Object.fromEntries(keys.map((key) => [key, project[key]])) as unknown as CompanyFilter
  return { ...needs, region: project.company_type === PUBLIC_TENDER ? project.address_ : [] }
}

/** The project as its pages show it, with the company that was chosen for it. */
export function factsOfProject(project: Project, company?: { name: string; own?: TreePath[] }): OrderFacts {
  const { qualificationsList, personnelList } = project
  return {
    name: project.pro_name,
    place: placeText(project.address_.join(''), project.pro_unit),
    type: project.type,
    mode: modes[project.type],
    date: project.bid_date,
    price: project.bid_price,
    files: project.files,
    qualifications: (company?.own ?? qualificationsList).map(textOf),
    staff: personnelList.map(textOf),
    isFreeWanted: project.personal_no_build === '1',
    company: company?.name ?? '',
  }
}
