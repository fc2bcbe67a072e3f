import { expect, test } from 'vitest'
import type { IdCardReading } from '@/api/types/identity'
import { firstFailure } from './useSubmit'
import { useIdCard } from './useIdCard'

test.each<[string, object | null]>([
  ['nothing', null],
  ['not all of it', { name: null, idNumber: '370102198805050011' }],
])('a photo on which the server reads %s leaves the rest to be typed', async (_, reading) => {
  Object.assign(uni, {
    getSystemInfoSync: () => ({ platform: 'ios' }),
    getAppAuthorizeSetting: () => ({ albumAuthorized: 'authorized' }),
    showActionSheet: ({ success }: { success: (choice: object) => void }) => success({ tapIndex: 1 }),
    chooseImage: async () => ({ tempFiles: [{ path: 'face.png' }] }),
    uploadFile: async () => ({ data: JSON.stringify({ code: 200, result: { img_url: '/face.png' } }) }),
  })
  const idCard = useIdCard(async () => ({ result: reading as IdCardReading | null }))
  expect(await idCard.take('front')).toBe(true)
  expect(idCard.card.personal_id_face).toBe('/face.png')
  expect(firstFailure(idCard.textChecks())).toBe('请输入姓名')
})
