import { beforeEach, expect, test, vi } from 'vitest'
import { answer, seen, settled } from '@/testing/uni'
import { useMarks } from './useMarks'

const askText = vi.hoisted(() => vi.fn())
vi.mock('@/components/form/askText', () => ({ askText }))

const worker = { id: 7, listId: 7, favorite: 0, unsuitable: 0, asked: 0 }
const sent = (path: string) => seen.requests.filter(({ url }) => url.endsWith(path)).map(({ data }) => data)

function marks(stored: object = {}) {
  const renew = () => made.read({ ...worker, asked: Date.now(), ...stored })
  const made = useMarks({ type: 1, accept: () => true, onFavorite: vi.fn(), onUnsuitable: vi.fn(), onListed: vi.fn(), renew })
  made.read(worker)
  return made
}

beforeEach(() => uni.setStorageSync('token', 't'))

test('a favourite shows at once, and is taken back when the server refuses it', async () => {
  answer('mark_favorite', { code: 100, message: '操作失败' })
  const { favorite, toggleFavorite } = marks()
  const toggled = toggleFavorite()
  toggleFavorite()
  expect(favorite.value).toBe(true)
  await expect(toggled).rejects.toThrow('操作失败')
  expect(favorite.value).toBe(false)
  expect(sent('mark_favorite')).toHaveLength(1)
})

test('a refusal leaves the mark of another worker alone, and an older answer the running one', async () => {
  answer('mark_favorite', { code: 100, message: '操作失败' })
  const { favorite, toggleFavorite, read } = marks()
  const toggled = toggleFavorite()
  read(worker)
  expect(favorite.value).toBe(true)
  read({ ...worker, id: 8, favorite: 1 })
  await toggled.catch(() => {})
  expect(favorite.value).toBe(true)
})

test('an answer that was asked for before the tap leaves the mark as it is', async () => {
  answer('mark_favorite', { code: 200, message: '' })
  const { favorite, toggleFavorite, read } = marks()
  const asked = Date.now()
  await toggleFavorite()
  read({ ...worker, asked })
  expect(favorite.value).toBe(true)
  read({ ...worker, asked: Date.now() + 1 })
  expect(favorite.value).toBe(false)
})

test('one mark at a time goes out, with its reason', async () => {
  answer('mark_unsuitable', { code: 200, message: '' })
  askText.mockImplementation(({ send }) => send('太远'))
  const { toggleUnsuitable, unsuitable } = marks()
  toggleUnsuitable()
  toggleUnsuitable()
  await settled()
  expect(sent('mark_unsuitable')).toMatchObject([{ mark_id: 7, notes: '太远', type: 1 }])
  expect(unsuitable.value).toBe(true)
})

test.each([
  { name: 'that the server has set stays', stored: { favorite: 1 }, toasts: [] },
  { name: 'that it has not set goes back', stored: {}, toasts: ['请求失败，请重试'] },
])('a mark whose answer got lost, and $name', async ({ stored, toasts }) => {
  answer('mark_favorite', () => {
    throw { errMsg: 'request:fail timeout' }
  })
  const { favorite, toggleFavorite } = marks(stored)
  await toggleFavorite().catch(() => {})
  await settled()
  expect(favorite.value).toBe('favorite' in stored)
  expect(seen.toasts).toEqual(toasts)
})
