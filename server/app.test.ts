import { md5 } from 'js-md5'
import { beforeEach, describe, expect, test } from 'vitest'
import { app } from './app'
import { settings } from './core/settings'
import { cast } from './members/cast'

async function send(method: string, path: string, body: object = {}, headers = {}) {
  const response = await app.request(path, {
    method,
    headers: { 'content-type': 'application/json', ...headers },
    body: method === 'GET' ? undefined : JSON.stringify(body),
  })
  return response.json()
}

const sign = (seconds = Math.floor(Date.now() / 1000)) => ({ vlkey: md5(seconds + settings.VITE_SIGN_SUFFIX) })

const platform = (path: string, body: object = {}) => send('POST', `/platform/mobile/${path}`, body, sign())

const tokenOf = async (phone: string) => (await send('POST', '/standin/login', { phone })).token

beforeEach(() => send('POST', '/standin/reset'))

test.each([
  ['http://localhost:5180', undefined, 200],
  ['http://192.168.1.5:5180', 'http://192.168.1.5:5180', 200],
  ['http://[::1]:5180', undefined, 200],
  ['http://rebound.example:5180', undefined, 403],
  ['http://localhost:5180', 'http://localhost:8080', 403],
  ['http://localhost:5180', 'null', 403],
])('asked as %s by a page of %s, the switchboard answers %s', async (address, origin, status) => {
  const headers = origin ? { origin } : undefined
  expect((await app.request(`${address}/standin/requests`, { headers })).status).toBe(status)
})

describe('the platform', () => {
  test.each([
    ['no signature', {}, {}, 403],
    ['an old signature', sign(1_700_000_000), {}, 403],
    ['no token', sign(), {}, 215],
    ['a dead token', sign(), { token: 'gone' }, 215],
  ])('refuses a call with %s', async (_, headers, body, code) => {
    expect(await send('POST', '/platform/mobile/Users/index', body, headers)).toMatchObject({ code })
  })

  test('takes paths with a slash too many', async () => {
    const token = await tokenOf(cast.worker.phone)
    expect(await platform('/member_im/get_sig', { token })).toMatchObject({ code: 200 })
  })

  test('logs a new phone in with the code it was sent, once', async () => {
    const phone = '13900001111'
    await platform('Login/get_captcha', { sms_mobile: phone, type: 2 })
    const { code } = await send('GET', `/standin/sms?phone=${phone}`)
    const login = () => platform('Login/phone', { phone, code })
    const { result } = await login()
    expect(await platform('Users/index', { token: result.token })).toMatchObject({ result: { username: phone } })
    expect(await login()).toMatchObject({ code: 100 })
  })

  test('believes a phone number only with the carrier', async () => {
    const number = { code: `app${cast.worker.phone}`, openid: 'x' }
    expect(await platform('/Login/getphone', number)).toMatchObject({ code: 100 })
  })

  test('gives the area tree with municipalities as one city', async () => {
    const {
      result: [beijing, , hebei],
    } = await platform('Users/area_list', { deep: 1 })
    expect(beijing).toMatchObject({ area_id: 1, area_name: '北京市', children: [{ area_id: 2, area_name: '北京市' }] })
    expect(hebei.children[0].children[0]).toMatchObject({ area_deep: 3, merger_name: '中国,河北省,石家庄市,长安区' })
  })
})

describe('the switchboard', () => {
  test('disturbs the ordered number of answers on one path', async () => {
    await send('POST', '/standin/next', { path: '/Login/getphone', times: 2, code: 0, message: '维护中' })
    const answers = [await platform('Login/getphone'), await platform('/Login/getphone'), await platform('Login/getphone')]
    expect(answers.map(({ message }) => message)).toEqual(['维护中', '维护中', '一键登录失败'])
  })

  test('tells what came in', async () => {
    await platform('Users/index', { a: 1 })
    expect(await send('GET', '/standin/requests?path=Users/index')).toMatchObject([{ method: 'POST', query: { a: 1 } }])
  })
})
