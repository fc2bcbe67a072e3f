import { buyer } from '../../src/mall/endpoints/buyer'
import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { done, fail } from '../core/handle'
import { type Member, memberByPhone, newMember } from '../members/memberData'
import { useCode } from '../members/login'
import { welcome } from '../members/noticeData'
import { svg } from '../pictures/draw'
import { handleMall } from './handle'
import { mallTokenOf } from './logins'

interface Words {
  token: string
  points: { x: number; y: number }[]
}

declare module '../core/db' {
  interface Db {
    /** The words that were last shown, with their places. */
    wordPictures: Words[]
    /** Proofs that somebody has tapped the words, each good for one code. */
    wordProofs: Set<string>
    /** Accounts at WeChat and Apple, and the members they belong to. */
    boundAccounts: Map<string, number>
  }
}

seed('wordPictures', [])
seed('wordProofs', new Set())
seed('boundAccounts', new Map())

const LOGIN = 2
const REACH = 28
const MOST_PICTURES = 50

const randomKey = () => Math.random().toString(36).slice(2)

function strewWords() {
  const characters = [...'工地塔吊钢筋水泥砖瓦木架'].sort(() => Math.random() - 0.5).slice(0, 5)
  return characters.map((word, index) => ({
    word,
    x: 38 + index * 63 + Math.round(Math.random() * 10),
    y: 40 + Math.round(Math.random() * 75),
    turn: Math.round(Math.random() * 50 - 25),
  }))
}

handleMall(buyer.getWordPicture, ({ db }) => {
  const strewn = strewWords()
  const asked = [...strewn].sort(() => Math.random() - 0.5).slice(0, 3)
  const token = randomKey()
  db.wordPictures = [...db.wordPictures, { token, points: asked.map(({ x, y }) => ({ x, y })) }].slice(-MOST_PICTURES)
  const words = strewn.map(
    ({ word, x, y, turn }) =>
      `<text x="${x}" y="${y}" transform="rotate(${turn} ${x} ${y})" text-anchor="middle" dominant-baseline="central" font-size="34" font-weight="700" fill="#fff">${word}</text>`,
  )
  const picture = svg(
    330,
    155,
    `<rect width="330" height="155" fill="#7aa0cf"/><path d="M0 155V96l60-34 54 40 70-62 80 58 66-30v87z" fill="#4f78ad"/>${words.join('')}`,
  )
  return { token, picture: `data:image/svg+xml,${encodeURIComponent(picture)}`, words: asked.map(({ word }) => word) }
})

handleMall(buyer.checkWords, ({ query: { token, points }, db }) => {
  const shown = db.wordPictures.find((each) => each.token === token) ?? fail(400, '验证已过期，请重试')
  db.wordPictures = db.wordPictures.filter((each) => each !== shown)
  const isHit = shown.points.every(({ x, y }, index) => Math.hypot(x - Number(points[index]?.x), y - Number(points[index]?.y)) <= REACH)
  if (!isHit) fail(400, '验证失败，请重试')
  const captchaVerification = randomKey()
  db.wordProofs.add(captchaVerification)
  return { captchaVerification }
})

handleMall(buyer.getCodeApi, () => ({ key: randomKey() }))

handleMall(buyer.registerVerify, ({ query: { phone, key, captchaVerification }, db }) => {
  if (!/^1[3-9]\d{9}$/.test(phone)) fail(400, '手机号格式错误')
  if (!key || !db.wordProofs.delete(captchaVerification)) fail(400, '请先完成安全验证')
  const code = String(100_000 + Math.floor(Math.random() * 900_000))
  db.smsCodes.push({ phone, type: LOGIN, code })
  console.info(`短信验证码 ${phone} : ${code}`)
  return done(null, '发送成功')
})

const loginOf = (db: Db, member: Member) => ({ token: mallTokenOf(db, member), expires_time: unixNow() + 30 * day })

function memberByCode(db: Db, phone: string, code: unknown) {
  useCode(db, phone, LOGIN, code)
  return memberByPhone(db, phone) ?? welcome(db, newMember(db, phone))
}

handleMall(buyer.loginMobile, ({ query, db }) => loginOf(db, memberByCode(db, query.phone, query.captcha)))

handleMall(buyer.loginH5, ({ query, db }) => {
  const member = memberByPhone(db, query.account)
  if (!member?.password || member.password !== query.password) fail(400, '账号或密码错误')
  return loginOf(db, member)
})

/** An account that belongs to nobody yet wants a phone number. */
function enterBy(db: Db, account: string, phone: string, code: string) {
  const bound = db.members.find(({ member_id }) => member_id === db.boundAccounts.get(account))
  if (!bound && !phone) return { isbind: true as const }
  const member = bound ?? memberByCode(db, phone, code)
  db.boundAccounts.set(account, member.member_id)
  const { member_id: uid, nickname, member_avatar: avatar, member_mobile } = member
  return { ...loginOf(db, member), userInfo: { uid, nickname, avatar, phone: member_mobile } }
}

handleMall(buyer.wechatAppAuth, ({ query, db }) => enterBy(db, `weixin ${query.userInfo?.openId}`, query.phone, query.code))
handleMall(buyer.appleLogin, ({ query, db }) => enterBy(db, `apple ${query.openId}`, query.phone, query.captcha))
