import { describe, expect, it } from 'vitest'
import { db } from '../core/db'
import { newMember } from '../members/memberData'
import { areaById } from '../places/areas'
import '../topics'
import { comparePosts, fitsWorker, fittingRows, type PostFilter, type WorkerFilter } from './filters'
import type { Post, PostRow } from './postData'
import { chosenArea, newResume, type Resume } from './resumeData'
import { workTypeNamed } from './workTypes'

const now = 1_750_000_000
const idOf = (names: string) => [...areaById.values()].find(({ merger_name }) => merger_name.endsWith(names))!.area_id
const jinan = idOf('山东省,济南市')
const lixia = idOf('济南市,历下区')
const carpenter = workTypeNamed('木工').id
const welder = workTypeNamed('电焊工').id

const row = (id: number, work_id: number, type_name: string, pay: Partial<PostRow>) =>
  ({ id, work_id, type_name, method: 1, start_salary: 300, end_salary: 400, unit: 1, ...pay }) as PostRow

const post = {
  status: 1,
  position_type: 1,
  position_name: '',
  is_self: 4,
  area_id: lixia,
  city_value: '济南市',
  city_text: '历下区',
  lng: '117.0768',
  lat: '36.6665',
  create_time: now - 1000,
  failure_time: now + 1000,
  pinned_until: 0,
  urgent_until: 0,
  rows: [row(1, carpenter, '木工', {}), row(2, welder, '电焊工', { method: 4, start_salary: '', end_salary: '' })],
} as unknown as Post

describe('posts', () => {
  it.each<[PostFilter, number[], Partial<Post>?]>([
    [{}, [1, 2]],
    [{}, [], { status: 2 }],
    [{}, [], { failure_time: now - 1 }],
    [{ area_id: lixia }, [1, 2]],
    [{ area_id: jinan }, [1, 2]],
    [{ area_id: idOf('中国,山东省') }, [1, 2]],
    [{ area_id: idOf('北京市,北京市') }, []],
    [{ work_id_arr_str: `${welder}` }, [2]],
    [{ work_id: `${welder},${carpenter}` }, [1, 2]],
    [{ position_type: 2 }, []],
    [{ position_type: '1,2' }, [1, 2]],
    [{ is_hiring: 1 }, []],
    [{ is_hiring: 1 }, [1, 2], { urgent_until: now + 1 }],
    [{ position_name: '历下 木工' }, [1, 2]],
    [{ position_name: '塔吊' }, []],
    [{ start_salary: '5000', end_salary: '10000' }, [1]],
    [{ start_salary: '20000', end_salary: '30000' }, []],
    [{ method: '4' }, [2]],
  ])('%j finds rows %j', (filter, found, fields) => {
    expect(fittingRows(db, { ...post, ...fields }, filter, now).map(({ id }) => id)).toEqual(found)
  })

  it('puts pinned posts first, or the newest, or the nearest', () => {
    const pinned = { ...post, create_time: 1, pinned_until: now + 1 }
    const fresh = { ...post, create_time: 3, lat: '36.9' }
    const near = { ...post, create_time: 2 }
    const sorted = (order: number) => [near, fresh, pinned].sort(comparePosts(order, [117.0768, 36.6665], now))
    expect(sorted(1)).toEqual([pinned, fresh, near])
    expect(sorted(2)).toEqual([fresh, near, pinned])
    expect(sorted(3)).toEqual([near, pinned, fresh])
  })
})

describe('workers', () => {
  const member_birthday = `${new Date().getFullYear() - 40}-01-01`
  const member = newMember(db, '13900000000', { nickname: '老周', member_birthday })
  const pay = { method: 2, start_salary: 8000, end_salary: 9000 }
  const resume = newResume(db, member, {
    types: [{ id: carpenter, job_name: '木工', ...pay } as Resume['types'][number]],
    work_city: [chosenArea(jinan)],
    duty_time: 2,
    active_time: now,
  })

  it.each<[WorkerFilter, boolean, Partial<Resume>?]>([
    [{}, true],
    [{}, false, { types: [] }],
    [{ area_ids: lixia }, true],
    [{ area_ids: jinan }, true, { work_city: [chosenArea(lixia)] }],
    [{ area_ids: `${idOf('北京市,北京市')},${jinan}` }, true],
    [{ area_ids: idOf('北京市,北京市') }, false],
    [{ job_type_id: `${welder},${carpenter}` }, true],
    [{ job_type_id: welder }, false],
    [{ keyword: '木工' }, true],
    [{ name: '瓦工' }, false],
    [{ is_real_name: 1 }, false],
    [{ is_real_name: 2 }, true],
    [{ member_sex: 2 }, false],
    [{ member_age: '31,40' }, true],
    [{ member_age: '41,99' }, false],
    [{ duty_time: '2,1' }, true],
    [{ duty_time: '3' }, false],
    [{ min_active_time: now + 1 }, false],
    [{ min_salary: '5000', max_salary: '10000' }, true],
    [{ min_salary: '10000', max_salary: '20000' }, false],
  ])('%j fits: %j', (filter, fits, fields) => {
    expect(fitsWorker(db, { ...resume, ...fields }, filter)).toBe(fits)
  })
})
