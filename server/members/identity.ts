import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'
import { isIdNumber } from '../invent/people'

const { login, me } = endpoints

handle(me.bankcard, ({ member }) => ({
  ...member.identity,
  phone: member.member_mobile,
  issueAuthority: member.identity ? `${member.city}公安局` : '',
  validPeriod: member.identity ? '2018.05.20-2038.05.20' : '',
  telecom_operator_auth: '',
  bank_card_number: '',
}))

handle(login.meta_detail_verify, ({ query }) => query.userName && isIdNumber(String(query.identifyNum))
  ? { subCode: '101', bizText: '校验一致', subText: '' }
  : { subCode: '102', bizText: '校验不一致', subText: '姓名、身份证号与手机号不匹配，请核对后重试' })
