import { endpoints } from '../../src/api/endpoints/all'
import { dayOf, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { done, fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import type { Member } from '../members/memberData'
import { memberById, verifiedFlag } from '../members/profiles'
import { pointOf } from '../places/distance'
import type { Mark } from './markData'
import { datedWorkerRow, findResume, findRow, isMark, jobRow } from './rows'

const { work } = endpoints

/** The first call sets a mark, the next one takes it away. */
function toggle(db: Db, mark: Omit<Mark, 'time'>) {
  const { member_id, kind, type, target } = mark
  if (!(type === 1 ? findResume(db, target) : findRow(db, target))) fail(100, '内容不存在或已删除')
  const others = db.marks.filter((each) => !isMark(each, { member_id }, kind, type, target))
  const isNew = others.length === db.marks.length
  db.marks = isNew ? [...others, { ...mark, time: unixNow() }] : others
  return isNew && kind === 'unsuitable' ? done(null, '标记成功') : null
}

const typeOf = (type: unknown) => (Number(type) === 1 ? 1 : 2)

handle(work.mark_favorite, ({ query, member: { member_id }, db }) =>
  toggle(db, { member_id, kind: 'favorite', type: typeOf(query.type), target: Number(query.fid), notes: '' }),
)

handle(work.mark_unsuitable, ({ query, member: { member_id }, db }) =>
  toggle(db, {
    member_id,
    kind: 'unsuitable',
    type: typeOf(query.type),
    target: Number(query.mark_id),
    notes: query.notes ?? '',
  }),
)

const marksOf = (db: Db, { member_id }: Member, kind: Mark['kind']) =>
  db.marks.filter((mark) => mark.member_id === member_id && mark.kind === kind).sort((one, other) => other.time - one.time)

const workerLists = [
  ['view', work.record_views_resume],
  ['favorite', work.favorites_resume],
  ['unsuitable', work.marked_unsuitable_resume],
] as const

for (const [kind, endpoint] of workerLists) {
  handle(endpoint, ({ query, member, db }) => {
    const page = pageOf(
      marksOf(db, member, kind).filter(({ type }) => type === 1),
      query,
    )
    return {
      ...page,
      data: page.data.map(({ target, time, notes }) => datedWorkerRow(db, findResume(db, target)!, member, time, notes)),
    }
  })
}

const jobLists = [
  ['view', work.record_views_job],
  ['favorite', work.favorites_job],
  ['unsuitable', work.marked_unsuitable_job],
] as const

for (const [kind, endpoint] of jobLists) {
  handle(endpoint, ({ query, member, db }) => {
    const found = marksOf(db, member, kind).flatMap((mark) => {
      const place = mark.type === 2 && findRow(db, mark.target)
      return place ? [{ mark, ...place }] : []
    })
    const page = pageOf(found, query)
    return {
      ...page,
      data: page.data.map(({ mark, post, row }) => {
        const { position_name: _name, address: _address, ...fields } = jobRow(db, post, row, member, pointOf(query))
        return {
          ...fields,
          personal_id: verifiedFlag(memberById(db, post.member_id)),
          notes: mark.notes,
          create_at: dayOf(mark.time),
        }
      }),
    }
  })
}

handle(work.interact_nums, ({ member, db }) => ({
  call_count: db.calls.filter(({ caller_member_id }) => caller_member_id === member.member_id).length,
  favorites_count: marksOf(db, member, 'favorite').length,
  mark_count: marksOf(db, member, 'unsuitable').length,
  view_count: marksOf(db, member, 'view').length,
}))
