import { onLoad } from '@dcloudio/uni-app'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { together } from '@/api/failure'
import type { EnterpriseRow } from '@/api/types/enterprises'
import type { CompanyFilter } from '@/components/cooperation/companyFilter'
import { useRecord } from '@/composables/records/useRecord'
import { useUnsaved } from '@/composables/unsaved/useUnsaved'
import { takePageData, usePageQuery } from '@/navigation/navigate'
import { useCooperationStore, type Pass } from '@/store/cooperation'
import { newProject, projectOf, type Project } from '../project'
import { agentIn, changesIn, keptFor, projectFor } from './start'

const PAGE = 'cooperate/index/index'

export interface Start {
  pass: Pass
  /** When it was chosen first. */
  company?: EnterpriseRow
}

/** Where the project comes from that the member is to describe: an order, a chosen company, or what they entered last. */
export function useStart() {
  const query = usePageQuery(PAGE)
  const store = useCooperationStore()
  let filter: CompanyFilter | undefined
  let saved: Project
  const note = ({ project }: Pass) => (saved = JSON.parse(JSON.stringify(project)))

  /** What is neither put aside nor part of a paid order. */
  function unsavedInput() {
    const pass = record.data?.pass
    return pass && !store.isPaid(pass.order) ? changesIn(pass.project, saved) : undefined
  }
  const unsaved = useUnsaved(() => `${PAGE} ${query.bid || query.id}`, unsavedInput)

  async function startWithCompany(eid: number): Promise<Start | undefined> {
    const [detail, { result: held }] = await together([
      api.company.get_enterprise_detail.post({ eid }),
      api.company.getQyzzList.post({ id: eid }),
    ])
    const company = readRecord(detail)
    if (!company) return
    const kept = keptFor(store.readKept(), eid)
    const project = projectFor(held ?? [], kept, filter)
    return { company, pass: store.begin({ project, company: { id: eid, name: company.company_name }, kept: Boolean(kept) }) }
  }

  async function startWithOrder(order: string): Promise<Start | undefined> {
    const stored = readRecord(await api.company.getBriefInfo.post({ id: order }))
    return stored && { pass: store.begin({ project: projectOf(stored), order }) }
  }

  const agent = () => (query.q ? agentIn(query.q) : query.jlr_phone && { jlr_phone: query.jlr_phone, sign_service_id: query.serviceId })

  function startAnew(): Start {
    const kept = keptFor(store.readKept())
    return { pass: store.begin({ project: { ...(kept ?? newProject()), ...agent() }, kept: Boolean(kept) }) }
  }

  const record = useRecord(
    async (): Promise<Start | undefined> => {
      if (query.isSelectCompany && query.id) return startWithCompany(query.id)
      if (query.isOrDer && query.bid) return startWithOrder(query.bid)
      return startAnew()
    },
    ({ pass }) => {
      note(pass)
      Object.assign(pass.project, unsaved.takeBack(), agent())
    },
  )

  onLoad(() => {
    filter = takePageData(PAGE).filter
    record.load()
  })

  return {
    record,
    keep(pass: Pass) {
      const isKept = store.keep(pass)
      if (isKept) note(pass)
      return isKept
    },
  }
}
