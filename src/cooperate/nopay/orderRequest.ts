import type { AuthorisedPerson, CooperationOrder, OrderCheck, StoredOrder } from '@/api/types/cooperation'
import type { Id } from '@/api/types/values'
import { readExtras, type OrderExtras } from '@/components/cooperation/orderExtras'
import { UNDATED } from '@/components/cooperation/orderFacts'
import { idsOf, textOf, type TreePath } from '@/components/tree/paths'
import type { Pass } from '@/store/cooperation'
import { grouped } from '@/utils/money'
import { projectOf, type Project } from '../project'

/** An order before it is written: from the steps before, or as the server has it. */
export interface OrderSource {
  project: Project
  /** Of the company. */
  eid: Id
  /** What it must hold: its own records when they are known, else types. */
  qua_ids: string
  qualifications: string
  per_type_ids: string
  personnel: string
  extras: Partial<OrderExtras>
  /** The server has it, and judges its company by it. */
  stored: boolean
}

const textsOf = (paths: TreePath[]) => paths.map(textOf).join(',')

function extrasOf(project: Project): OrderExtras {
  const { address_, qualificationsList, personnelList, bid_price, files: _, ...rest } = project
  const last = personnelList.at(-1)
  return {
    locTabIndex: rest.locTabIndex,
    address: address_.join(''),
    address_,
    company_address: rest.company_address,
    company_province: '',
    company_type: rest.company_type,
    qualifications: qualificationsList,
    personnelList,
    renyuanficationsName: last ? textOf(last) : '',
    personal_idcard_num: '',
    personal_no_build: rest.personal_no_build,
    bid_price: grouped(bid_price),
    bid_begin_time: rest.bid_begin_time,
    bid_end_time: rest.bid_end_time,
    pro_type: rest.pro_type,
    pro_start: rest.pro_start,
    pro_end: rest.pro_end,
    pro_min_num: rest.pro_min_num,
    dateIndex: rest.dateIndex,
    pro_longitude: rest.pro_longitude,
    pro_latitude: rest.pro_latitude,
    sign_service_id: rest.sign_service_id,
  }
}

export function sourceOfPass({ project, company }: Pass): OrderSource {
  const { personnelList } = project
  const qualifications = company?.own ?? project.qualificationsList
  return {
    project,
    eid: company!.id,
    qua_ids: idsOf(qualifications),
    qualifications: textsOf(qualifications),
    per_type_ids: idsOf(personnelList),
    personnel: textsOf(personnelList),
    extras: extrasOf(project),
    stored: false,
  }
}

export function sourceOfOrder(order: StoredOrder): OrderSource {
  const project = projectOf(order)
  const { eid, qua_ids, qualifications, personnel } = order
  const per_type_ids = order.per_type_ids || idsOf(project.personnelList)
  return { project, eid, qua_ids, qualifications, per_type_ids, personnel, extras: readExtras(order.extend_text), stored: true }
}

type Customer = Omit<AuthorisedPerson, 'personal_self'>

/** What the server is asked before it gets the order; `staffTypes` are those that the company has free. */
export function checkRequest(source: OrderSource, customer: Customer, order: Id, staffTypes: string): OrderCheck {
  const { project } = source
  const { type, pro_name, pro_unit, bid_price, jlr_phone, sign_service_id, pro_longitude, pro_latitude } = project
  return {
    ...customer,
    enterprise_bid_id: order,
    eid: source.stored ? source.eid : '',
    type,
    pro_name,
    pro_num: '',
    pro_unit,
    pro_file: project.files.join(','),
    bid_date: project.bid_date === UNDATED ? '' : project.bid_date,
    bid_price,
    jlr_phone,
    sign_service_id,
    qua_ids: source.qua_ids,
    qualifications: source.qualifications,
    per_type_ids: source.per_type_ids,
    personnel: source.stored ? source.personnel : staffTypes,
    pro_longitude,
    pro_latitude,
    personal_no_build: project.personal_no_build,
  }
}

export function orderRequest(source: OrderSource, customer: Customer, order: Id): CooperationOrder {
  const { project, extras } = source
  return {
    ...checkRequest(source, customer, order, ''),
    eid: source.eid,
    pro_num: project.pro_num,
    personnel: source.personnel,
    personal_no_build: project.personal_no_build || '1',
    pro_phone: customer.personal_tel,
    pro_address: project.address_.join(''),
    pro_province_id: project.pro_province_id,
    pro_city_id: project.pro_city_id,
    pro_area_id: project.pro_area_id,
    jlr_type: project.jlr_type,
    extend_text: JSON.stringify(extras),
  }
}
