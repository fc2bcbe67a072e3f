import { expect, test } from 'vitest'
import { answer, seen } from '@/testing/uni'
import { useResume } from './useResume'

const ok = (result: unknown = null) => ({ code: 200, message: '', result })
const refused = { code: 100, message: '系统繁忙', result: null }
const calls = () => seen.requests.map(({ url }) => url.split('/').at(-1))

function filledForm() {
  const resume = useResume()
  Object.assign(resume.form, { member_name: '赵小军', workType: [{ id: 3, job_name: '木工', method: 4 }] })
  return resume
}

test('after a half-failed first save only the failed half is sent again, for the same resume', async () => {
  answer('member_resume_info', ok())
  answer('create_member_resume', ok({ member_resume_id: 7 }))
  answer('update_member_resume', ok())
  answer('create_member_resume_type_batch', refused)
  const { form, save } = filledForm()
  form.member_introduce = '八年木工'
  await expect(save()).rejects.toThrow()
  // Making a resume takes only part of what was entered.
  expect(seen.requests.at(-2)).toMatchObject({ data: { member_resume_id: 7, member_introduce: '八年木工' } })

  seen.requests.length = 0
  answer('create_member_resume_type_batch', ok())
  await save()
  expect(calls()).toEqual(['member_resume_info', 'create_member_resume_type_batch'])
  expect(seen.requests[1]!.data).toMatchObject({ member_resume_id: 7, list: [{ id: 3, job_type_id: 3 }] })
})

test('what was changed after the first half got through is updated', async () => {
  answer('member_resume_info', ok())
  answer('create_member_resume', ok({ member_resume_id: 7 }))
  answer('update_member_resume', ok())
  answer('create_member_resume_type_batch', refused)
  const { form, save } = filledForm()
  await expect(save()).rejects.toThrow()

  seen.requests.length = 0
  form.member_name = '赵军'
  answer('create_member_resume_type_batch', ok())
  await save()
  expect(calls()).toEqual(['member_resume_info', 'update_member_resume', 'create_member_resume_type_batch'])
  expect(seen.requests[1]!.data).toMatchObject({ member_resume_id: 7, member_name: '赵军' })
})

test('a resume whose creation was never answered is found again', async () => {
  answer('member_resume_info', ok())
  answer('create_member_resume', () => {
    throw { errMsg: 'request:fail timeout' }
  })
  const { save } = filledForm()
  await expect(save()).rejects.toThrow()

  answer('member_resume_info', ok({ member_resume_id: 7 }))
  answer('update_member_resume', ok())
  answer('create_member_resume_type_batch', ok())
  await save()
  expect(calls().filter((call) => call === 'create_member_resume')).toHaveLength(1)
})

test('a loaded resume goes back with its areas and pictures as the server keeps them', async () => {
  const work_city = [{ area_id: 10, area_name: '济南市' }]
  answer(
    'member_resume_info',
    ok({
      member_resume_id: 7,
      work_city,
      member_certificate: 'a.png,b.png',
      job_temp_list: [{ id: 3, job_name: '木工' }],
    }),
  )
  answer('update_member_resume', ok())
  answer('create_member_resume_type_batch', ok())
  const { form, load, save } = useResume()
  await load()
  expect(form).toMatchObject({ workCity: work_city, member_certificate: ['a.png', 'b.png'], workType: [{ id: 3 }] })

  await save()
  expect(seen.requests[2]!.data).toMatchObject({ area_ids: '10', work_city, member_certificate: 'a.png,b.png' })
})

test('a work type that was added on another phone meanwhile is stored again with the others', async () => {
  const [carpenter, mason, painter] = [
    { id: 3, job_name: '木工' },
    { id: 4, job_name: '瓦工' },
    { id: 5, job_name: '油漆工' },
  ]
  const resume = { member_resume_id: 7 }
  answer('member_resume_info', ok({ ...resume, job_temp_list: [carpenter] }))
  answer('create_member_resume_type_batch', ok())
  const { form, load, saveExpectations } = useResume()
  await load()
  // The benefit was spent there, too.
  const job_type_list = [{ member_resume_type_id: 71, precise_end_time: 1900000000 }, { member_resume_type_id: 72 }]
  answer('member_resume_info', ok({ ...resume, job_temp_list: [carpenter, mason], job_type_list }))
  form.workType = [...form.workType, painter]
  await saveExpectations((row) => ({ ...row, method: 4 }))
  expect(form.workType.map(({ job_name, method }) => [job_name, method])).toEqual([
    ['木工', 4],
    ['油漆工', 4],
    ['瓦工', 4],
  ])
  expect(seen.requests.at(-1)!.data).toMatchObject({
    list: [{ id: 3, member_resume_type_id: 71, precise_end_time: 1900000000 }, { id: 5 }, { id: 4, member_resume_type_id: 72 }],
  })
})
