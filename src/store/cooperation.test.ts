import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { useCooperationStore, type EnteredProject } from './cooperation'

const restart = () => setActivePinia(createPinia())
beforeEach(restart)

const start = (pro_name: string) => useCooperationStore().begin({ project: { pro_name, files: [] as string[] } as EnteredProject })

test('an order belongs to the pass that wrote it, and a paid one to none', () => {
  const store = useCooperationStore()
  const older = start('一期')
  store.describe(older)
  store.written(older, 7)
  const newer = start('二期')
  expect(newer.order).toBe('')

  // The member goes back to the page of the older one.
  store.describe(older)
  expect(store.current).toBe(older)
  expect(older.order).toBe(7)

  store.paid('7')
  expect(store.current).toBeUndefined()
  store.choose(older, { id: 1001, name: '岳峙建工' })
  expect(older).toMatchObject({ order: '', project: { pro_name: '一期' } })
})

test('another company brings none of the qualifications that were picked from the first', () => {
  const store = useCooperationStore()
  const pass = start('一期')
  store.choose(pass, { id: 1001, name: '岳峙建工', own: [[{ text: '建筑工程施工总承包一级', value: 20_001 }]] })
  store.choose(pass, { id: 1002, name: '沐川市政' })
  expect(pass.company).toEqual({ id: 1002, name: '沐川市政' })
})

test('what was put aside stays as it was last described, until it is paid', () => {
  const store = useCooperationStore()
  const pass = start('一期')
  store.describe(pass)
  expect(store.readKept()).toBeUndefined()
  store.keep(pass)
  pass.project.pro_name = '一期东区'
  store.describe(pass)
  restart()
  expect(useCooperationStore().readKept()).toMatchObject({ form: { pro_name: '一期东区' }, isSelectCompany: '0' })
  store.written(pass, 7)
  useCooperationStore().paid(6)
  expect(useCooperationStore().readKept()).toBeDefined()
  useCooperationStore().paid(7)
  expect(useCooperationStore().readKept()).toBeUndefined()
})
