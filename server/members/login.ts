import { endpoints } from '../../src/api/endpoints/all'
import { day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { done, fail, handle } from '../core/handle'
import { mallTokenOf } from '../mall/logins'
import { type Member, memberByPhone, newMember } from './memberData'
import { welcome } from './noticeData'

const { login } = endpoints

const isPhone = (phone: unknown) => /^1[3-9]\d{9}$/.test(String(phone))

handle(
  login.sendSms,
  ({ query, db }) => {
    const phone = String(query.sms_mobile)
    const type = Number(query.type)
    if (!isPhone(phone)) fail(100, '手机号格式错误')
    if (type === 1 && memberByPhone(db, phone)) fail(100, '该手机号已注册')
    if (type === 4 && !memberByPhone(db, phone)) fail(100, '该手机号未注册')
    const code = String(100_000 + Math.floor(Math.random() * 900_000))
    db.smsCodes.push({ phone, type, code })
    console.info(`短信验证码 ${phone} : ${code}`)
    return done('', '发送成功')
  },
  { guest: true },
)

/** A code counts once, for the phone and the purpose it was sent for. */
export function useCode(db: Db, phone: unknown, type: number, code: unknown) {
  const sent = db.smsCodes.filter((each) => each.phone === String(phone) && each.type === type).at(-1)
  if (!sent || sent.code !== String(code)) fail(100, '验证码错误')
  db.smsCodes = db.smsCodes.filter((each) => each !== sent)
}

const loginResult = (db: Db, member: Member) => ({
  token: member.token,
  jcmall_res: {
    data: {
      token: mallTokenOf(db, member),
      expires_time: unixNow() + 30 * day,
      userInfo: { uid: member.member_id, nickname: member.nickname, avatar: member.member_avatar },
    },
  },
})

handle(
  login.loginBySms,
  ({ query, db }) => {
    useCode(db, query.phone, 2, query.code)
    return loginResult(db, memberByPhone(db, query.phone) ?? welcome(db, newMember(db, query.phone)))
  },
  { guest: true },
)

handle(
  login.loginByAccount,
  ({ query, db }) => {
    const member = memberByPhone(db, query.username)
    if (!member || !member.password || member.password !== query.password) fail(100, '账号或密码错误')
    return loginResult(db, member)
  },
  { guest: true },
)

/** The carrier vouches for a number with its access token; the stand-in's carrier issues "carrier-" and the number. */
handle(
  login.getphone,
  ({ query, db }) => {
    const phone = String(query.code).replace(/^app/, '')
    if (!isPhone(phone) || !query.openid || query.access_token !== `carrier-${phone}`) fail(100, '一键登录失败')
    return loginResult(db, memberByPhone(db, phone) ?? welcome(db, newMember(db, phone)))
  },
  { guest: true },
)

function checkNewPassword(password: unknown, again: unknown) {
  if (!password || password !== again) fail(100, '两次密码输入不一致')
  if (String(password).length < 6) fail(100, '密码不能少于6位')
}

handle(
  login.regAccount,
  ({ query, db }) => {
    checkNewPassword(query.password, query.pwd_confirm)
    if (memberByPhone(db, query.phone)) fail(100, '该手机号已注册')
    useCode(db, query.phone, 1, query.code)
    welcome(db, newMember(db, query.phone, { password: query.password }))
    return ''
  },
  { guest: true },
)

handle(
  login.forget,
  ({ query, db }) => {
    checkNewPassword(query.pwd, query.pwd_confirm)
    const member = memberByPhone(db, query.phone) ?? fail(100, '该手机号未注册')
    useCode(db, query.phone, 4, query.code)
    member.password = query.pwd
    return ''
  },
  { guest: true },
)

handle(login.get_openid_by_wechat_token, () => ({ member_wxopenid: 'local-openid' }))

/** The web version waits for the phone's yes. */
handle(endpoints.me.from_pc, ({ query }) => ({ status: query.pc_login_code ? 1 : 0 }))
