import { beforeEach, describe, expect, it } from 'vitest'
import { answer, pages, seen, settled } from '@/testing/uni'
import { collectSave, pageViewPush } from './collect'

const sent = () => seen.requests.filter(({ url }) => url.endsWith('collect/save')).map(({ data }) => data)

beforeEach(() => {
  uni.setStorageSync('token', 'login')
  uni.setStorageSync('member_id', 7)
  answer('collect/save', { code: 200 })
})

describe('collectSave', () => {
  it('completes a page view and lists the page', async () => {
    uni.setStorageSync('locCityId', { provinceId: 1, cityId: 2, districtId: 3 })
    const event = { event_name: 'page_view', page_name: '首页', visit_time: 1_700_000_000_999, loading_time: 0 }
    await collectSave(event)

    const page_id = 'pages/workList/index'
    expect(sent()).toEqual([
      {
        event_name: 'page_view',
        page_id,
        page_name: '首页',
        member_id: 7,
        visit_time: 1_700_000_000,
        loading_time: 0,
        initProvinceId: 1,
        initCityId: 2,
        initDistrictId: 3,
        devLog: `进入 ${page_id}  首页`,
      },
    ])
    expect(uni.getStorageSync('pageViewList')).toEqual([{ page_id, page_name: '首页', isOut: 0 }])
    expect(event).not.toHaveProperty('member_id')
  })

  it('names the end of a page view by its first entry and lists nothing', async () => {
    pageViewPush({ page_id: 'pages/workList/index', page_name: '首页' })
    pageViewPush({ page_id: 'pages/workList/index' })
    await collectSave({ event_name: 'page_view', retention_time: '2.50' })
    expect(sent()[0]).toMatchObject({ page_name: '首页', devLog: '离开 pages/workList/index  首页' })
    expect(uni.getStorageSync('pageViewList')).toHaveLength(2)
  })

  it('names no phone number, wherever it stands', async () => {
    await collectSave({ event_name: 'edit', form: JSON.stringify({ text: '急招木工，联系13800000003陈工' }) })
    expect(sent()[0]).toMatchObject({ form: '{"text":"急招木工，联系陈工"}' })
  })

  it('drops events of guests', async () => {
    uni.removeStorageSync('token')
    await collectSave({ event_name: 'page_view', loading_time: 1 })
    expect(seen.requests).toEqual([])
    expect(uni.getStorageSync('pageViewList')).toBe('')
  })

  it('asks once for an unknown member id, and keeps the page of the event', async () => {
    uni.removeStorageSync('member_id')
    answer('Users/index', { code: 200, message: '欢迎回来', result: { member_id: 9 } })
    const events = [collectSave({ event_name: 'a' }), collectSave({ event_name: 'b' })]
    pages.push('login/login/login')
    await Promise.all(events)

    expect(seen.requests).toHaveLength(3)
    expect(sent()).toMatchObject([
      { event_name: 'a', member_id: 9, page_id: 'pages/workList/index' },
      { event_name: 'b', member_id: 9, page_id: 'pages/workList/index' },
    ])
    expect(uni.getStorageSync('member_id')).toBe(9)
    expect(seen.toasts).toEqual([])
  })

  it('does not hand one member the id of another', async () => {
    uni.removeStorageSync('member_id')
    answer('Users/index', () => {
      uni.setStorageSync('token', 'next login')
      return { code: 200, result: { member_id: 9 } }
    })
    await collectSave({ event_name: 'a' })
    expect(uni.getStorageSync('member_id')).toBe('')
  })

  it('rejects what the collector refuses, without a word to the user', async () => {
    answer('collect/save', { code: 500, message: 'full' })
    await expect(collectSave({ event_name: 'a' })).rejects.toMatchObject({ code: 500, told: false })
    await settled()
    expect(seen.toasts).toEqual([])
  })
})
