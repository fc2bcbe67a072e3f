import { get, openGet, openPost, post } from '../endpoint'

export const buyer = {
  wechatAppAuth: openPost('login/wechat'),
  loginMobile: openPost('login/phone'),
  loginH5: openPost('login/password'),
  appleLogin: openPost('login/apple'),
  getCodeApi: openGet('login/sms_key'),
  registerVerify: openPost('login/sms_code'),
  getUserInfo: get('user/record'),
  userEdit: post('user/record_save'),
  getlevelInfo: get('user/level'),
  getExperienceList: get('user/experience'),
  getMessages: get('user/message/list'),
  getMessage: get('user/message/detail'),
}
