import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'

const { company } = endpoints

handle(company.usersWait, () => ({ data: [], total: 0, last_page: 1 }))
