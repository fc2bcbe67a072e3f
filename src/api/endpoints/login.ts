import { addsUp, call, get, post } from '../endpoint'
import type { CheckInRecord, CompanyCheckIn, IdentityCheck, LicenceForm, Person } from '../types/companies'
import type { CarrierLogin, LoginResult, PasswordLogin, PasswordReset, Registration, SmsLogin, SmsRequest } from '../types/members'
import type { Flag, Id, None } from '../types/values'

export const login = {
  loginBySms: post<SmsLogin, LoginResult>('POST', 'Login/phone'),
  loginByAccount: post<PasswordLogin, LoginResult>('POST', 'Login/index'),
  regAccount: post<Registration>('POST', 'Login/register'),
  sendSms: post<SmsRequest>('POST', 'Login/get_captcha'),
  documentInfo: get<{ document_id: Id }, { document_content: string }>('GET', 'users/document_info'),
  forget: post<PasswordReset>('POST', 'Login/forget_pwd'),
  getphone: post<CarrierLogin, LoginResult>('POST', '/Login/getphone'),
  get_company_info: call<{ id?: Id }, CompanyCheckIn[] | CheckInRecord>('POST', 'job_company_check_in/get_company_info'),
  check_in_step1: addsUp(call<LicenceForm, number>('POST', 'job_company_check_in/check_in_step1'), '认证资料提交', { at: 'pages/me/me' }),
  check_in_step2: call<{ id: Id; industry: string }>('POST', 'job_company_check_in/check_in_step2'),
  check_in_step3: call<{ id: Id; company_size: string }>('POST', 'job_company_check_in/check_in_step3'),
  check_in_step4: call<Person & { id: Id }, unknown[]>('POST', 'job_company_check_in/check_in_step4'),
  check_in_step5: call<Person & { id: Id }, { member_is_legal: Flag }>('POST', 'job_company_check_in/check_in_step5'),
  clear_check_in: call<None>('POST', 'job_company_check_in/clear_check_in'),
  meta_detail_verify: call<{ mobile: string; userName: string; identifyNum: string }, IdentityCheck>(
    'POST',
    'mobile3_meta_detail_verify/main',
  ),
  help_completed: call<{ status: Flag }>('POST', 'users/help_completed'),

  // The platform offers these, too; no page calls them.
  loginByWechatmini: post('POST', 'Login/login'),
  get_openid_by_wechat_token: post<{ wechat_code: string }, { member_wxopenid: string }>('POST', '/login/get_openid_by_wechat_token'),
}
