import type { EnterpriseQualification } from '@/api/types/enterprises'
import { noFilter, type CompanyFilter } from '@/components/cooperation/companyFilter'
import { leafOf, type TreePath } from '@/components/tree/paths'
import { parseQuery } from '@/navigation/links'
import type { KeptProject } from '@/store/cooperation'
import { newProject, noPlace, readProject, type Project } from '../project'

/** The project that was put aside, when it belongs here: one for a company comes back with that company alone. */
export function keptFor(kept: Partial<KeptProject> | undefined, companyId = 0): Project | undefined {
  if (!kept?.form) return
  if (companyId && kept.isSelectCompany === '1' && Number(kept.id) !== companyId) return
  const { form, fileList1: files, locTabIndex } = kept
  return readProject({ ...form, files, locTabIndex })
}

/** A search hit stands for several grades: one of them is enough. */
const holds = (held: EnterpriseQualification[], path: TreePath) =>
  String(leafOf(path))
    .split(',')
    .some((id) => held.some(({ type_id }) => type_id === Number(id)))

/**
 * The project of an order with a company that was found by `filter`: what was just asked for there counts
 * before what was put aside, and the company's qualifications before both.
 */
export function projectFor(held: EnterpriseQualification[], kept: Project | undefined, filter: CompanyFilter = noFilter()): Project {
  const { region, ...needs } = filter
  const project = kept ?? newProject()
  const { qualificationsList, personnelList } = project
  return {
    ...project,
    ...needs,
    qualificationsList: (needs.qualificationsList.length ? needs.qualificationsList : qualificationsList).filter((path) =>
      holds(held, path),
    ),
    personnelList: needs.personnelList.length ? needs.personnelList : personnelList,
    bid_price: needs.bid_price || project.bid_price,
    ...(region.length > 0 && { ...noPlace(), address_: region, company_address: region.join('') }),
  }
}

/** Who made the order possible, from their scanned code: "…?jlr_phone=13800000000&serviceId=7". */
export function agentIn(code: string): Pick<Project, 'jlr_phone' | 'sign_service_id'> {
  const { jlr_phone = '', serviceId: sign_service_id = '' } = parseQuery(code.split('?').slice(1).join('?') || code)
  return { jlr_phone, sign_service_id }
}

const placeFields = ['company_address', ...Object.keys(noPlace())]

/**
 * What the member has changed in a project that was `saved` so. A place counts when they have named another one: the rest
 * of it is found by itself, and it goes by itself where the company has not filed.
 */
export function changesIn(project: Project, saved: Project): Partial<Project> | undefined {
  const hasNewPlace = Boolean(project.company_address) && project.company_address !== saved.company_address
  const changed = Object.entries(project).filter(([field, value]) =>
    placeFields.includes(field) ? hasNewPlace : JSON.stringify(value) !== JSON.stringify(saved[field as keyof Project]),
  )
  return changed.length ? Object.fromEntries(changed) : undefined
}
