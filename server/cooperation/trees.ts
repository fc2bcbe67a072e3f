import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'
import { companyQualifications, findQualifications, staffQualifications } from './qualifications'

const { company } = endpoints
const open = { guest: true } as const

handle(company.constructionenterprise, () => companyQualifications.tree, open)
handle(company.constructionpersonnel, () => staffQualifications.tree, open)

handle(company.construction_enterprise_search, ({ query }) => findQualifications(companyQualifications, query.keyword), open)
handle(company.construction_personnel_search, ({ query }) => findQualifications(staffQualifications, query.keyword), open)
