import { expect, test } from 'vitest'
import { answer, seen } from '@/testing/uni'
import { useProjectStorage } from './useProjectStorage'

const project = {
  member_resume_project_id: '',
  member_resume_id: 6001,
  project_experience: '中学教学楼改造',
  project_images: '',
}
const ok = { code: 200, message: '', result: null }
const sent = () => seen.requests.map(({ url, data }) => [url.split('/').at(-1), data?.member_resume_project_id])

test('a project whose answer got lost is not made again', async () => {
  const stored: object[] = []
  answer('get_member_resume_project_list', () => ({ ...ok, result: stored }))
  answer('update_member_resume_project', ok)
  answer('create_member_resume_project', () => {
    stored.push({ ...project, member_resume_project_id: 9 })
    throw new Error('no answer')
  })
  const store = useProjectStorage()
  await expect(store(project)).rejects.toThrow()
  await store({ ...project, project_experience: '中学教学楼改造，按时交付' })
  expect(sent()).toEqual([
    ['create_member_resume_project', ''],
    ['get_member_resume_project_list', undefined],
    ['update_member_resume_project', 9],
  ])
})

test('a project that was refused is made at the next try', async () => {
  let refused = false
  answer('get_member_resume_project_list', { ...ok, result: [] })
  answer('create_member_resume_project', () => {
    refused = !refused
    return refused ? { ...ok, code: 100 } : ok
  })
  const store = useProjectStorage()
  await expect(store(project)).rejects.toThrow()
  await store(project)
  expect(sent().at(-1)).toEqual(['create_member_resume_project', ''])
})
