import { md5 } from 'js-md5'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { config } from '@/config'
import { showLoading, withLoading } from '@/screen/loading'
import { answer, seen, settled } from '@/testing/uni'
import { api } from '.'
import { LOGIN_CHANGED, takeFailure } from './failure'
import { onSessionExpired, setBearer } from './request'

const expired = vi.fn()

beforeEach(() => {
  expired.mockClear()
  onSessionExpired(expired)
  setBearer(() => '')
})

const long = '该手机号码尚未注册，请先注册'
const offline = () => {
  throw { errMsg: 'request:fail -1009' }
}
const timeout = () => {
  throw { errMsg: 'request:fail timeout' }
}

describe('outcomes', () => {
  it.each([
    { name: 'success', body: { code: 200, message: '' }, ok: true },
    { name: 'success with a word', body: { code: '200', message: '操作成功' }, ok: true, toast: '操作成功' },
    { name: 'short failure', body: { code: 0, message: '验证码错误' }, toast: '验证码错误', told: true },
    { name: 'long failure', body: { code: 0, message: long }, modal: long, told: true },
    { name: 'failure without a word', body: { code: 0 }, told: false },
    { name: 'empty body', body: '', toast: '请求失败，请重试', told: true },
    { name: 'page instead of JSON', body: '<html>', status: 502, toast: '请求失败，请重试', told: true },
    { name: 'code 221 on status 500', body: { code: 221, message: long }, status: 500, toast: long, told: true },
    { name: 'code 1 on status 500', body: { code: 1, message: long }, status: 500, toast: '请求失败，请重试', told: true },
    { name: 'login ended', body: { code: 215, message: long }, toast: long, told: true, ends: true },
    { name: 'login ended without a word', body: { code: 215 }, told: false, ends: true },
    { name: 'login ended on status 401', body: { code: 215 }, status: 401, told: false, ends: true },
    { name: 'time-out', body: timeout, toast: '请求失败，请重试', told: true },
    { name: 'no network', body: offline, told: false },
  ])('$name', async ({ body, status, ok = false, toast, modal, told, ends = false }) => {
    answer('Login/phone', body, status)
    showLoading('提交中')

    const outcome = await api.login.loginBySms.post({ phone: '13800000000', code: '1' }).then(
      () => ({ ok: true }),
      (failure) => ({ ok: false, told: failure.told }),
    )
    await settled()

    expect(outcome).toEqual(ok ? { ok } : { ok, told })
    expect(seen.toasts).toEqual(toast ? [toast] : [])
    expect(seen.modals).toEqual(modal ? [modal] : [])
    expect(seen.loading).toBeUndefined()
    expect(expired).toHaveBeenCalledTimes(ends ? 1 : 0)
  })

  it('leaves the telling to callers that show the failure themselves', async () => {
    answer('Users/index', '')
    await api.common.userInfo.post().catch(takeFailure)
    await settled()
    expect(seen.toasts).toEqual([])
  })

  it('keeps quiet on quiet paths', async () => {
    answer('signservice/riskList', { code: 0, message: '没有权限' })
    await expect(api.service.riskList.post({ sid: 1 })).rejects.toMatchObject({ code: 0, told: false })
    expect(seen.toasts).toEqual([])
  })

  it('leaves the overlay to callers that end it themselves', async () => {
    answer('Index/site_name', { code: 200 })
    showLoading('支付中')
    await api.common.site_name.post()
    expect(seen.loading).toBe('支付中')
  })

  it('keeps a held overlay until the whole work is done', async () => {
    answer('Index/ewm', { code: 200 })
    await withLoading('提交中', async () => {
      await api.common.site_ewm.post()
      expect(seen.loading).toBe('提交中')
    })
    expect(seen.loading).toBeUndefined()
  })

  it.each([
    { name: "a member's answer after the next login", sent: 'old', now: 'new', code: 200, ends: LOGIN_CHANGED },
    { name: "a member's answer after the logout", sent: 'old', now: '', code: 200, ends: LOGIN_CHANGED },
    { name: 'the end of an earlier login', sent: 'old', now: 'new', code: 215, ends: LOGIN_CHANGED },
    { name: 'what a guest was refused before the login', sent: '', now: 'new', code: 215, ends: LOGIN_CHANGED },
    { name: 'what a guest was told before the login', sent: '', now: 'new', code: 200 },
    { name: 'an answer to a token that the caller named', sent: 'old', named: 'old', now: 'new', code: 200 },
  ])('takes $name for what it is', async ({ sent, named, now, code, ends }) => {
    uni.setStorageSync('token', sent)
    answer('Users/index', () => {
      uni.setStorageSync('token', now)
      return { code, message: '好' }
    })
    const outcome = api.common.userInfo.post({ token: named }).then(
      () => undefined,
      (failure) => failure.code,
    )
    expect(await outcome).toBe(ends)
    await settled()
    expect(expired).not.toHaveBeenCalled()
    expect(seen.toasts).toEqual(ends ? [] : ['好'])
  })
})

describe('what is sent', () => {
  it('signs the seconds of now and carries both tokens', async () => {
    vi.useFakeTimers({ now: 1_700_000_000_999, toFake: ['Date'] })
    uni.setStorageSync('token', 'login')
    setBearer(() => 'mall')
    answer('/Login/getphone', { code: 200 })
    const data = { code: 'app138', access_token: 'a', openid: 'o' }
    await api.login.getphone.post(data)
    vi.useRealTimers()

    expect(seen.requests).toEqual([
      {
        url: '/platform/mobile//Login/getphone',
        method: 'POST',
        header: { vlkey: md5(`1700000000${config.SIGN_SUFFIX}`), 'Authori-zation': 'Bearer mall' },
        data: { ...data, token: 'login' },
      },
    ])
    expect(data).not.toHaveProperty('token')
  })

  it('leaves a token of the caller, and empty fields out of an address', async () => {
    uni.setStorageSync('token', 'stored')
    answer('dict/get_dict_by_key', { code: 200 })
    await api.common.get_dict_by_key({ key: 'job_daren', token: 'own', a: null, b: undefined, c: 0 } as never)
    expect(seen.requests[0]?.data).toEqual({ key: 'job_daren', token: 'own', c: 0 })
  })
})
