import { collectSave, pageViewPush } from './collect'
import type { ApiResponse } from './endpoint'
import { platform } from './platform'
import { request } from './request'
import type { CheckInRecord, CompanyCheckIn } from './types/companies'
import type { Id } from './types/values'

/** All companies of the member, or one of them by its id. */
interface GetCompanyInfo {
  (): Promise<ApiResponse<CompanyCheckIn[]>>
  (query: { id: Id }): Promise<ApiResponse<CheckInRecord>>
}

/** Every call to a server: `api.work.jobList.get(query)`, `api.common.get_dict_by_key({ key })`. */
export const api = {
  ...platform,
  login: {
    ...platform.login,
    get_company_info: platform.login.get_company_info as GetCompanyInfo,
    /** Each registration agreement has a path of its own. */
    registeAgree: { post: (path: string) => request('POST', path) },
  },
  collect: { collectSave, pageViewPush },
}
