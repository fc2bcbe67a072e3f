import { endpoints } from '../../src/api/endpoints/all'
import type { FeeTier } from '../../src/api/types/cooperation'
import type { LadderChange, QualificationFee, QualificationFeeChange } from '../../src/api/types/fees'
import { type Holding, ofCompany } from '../cooperation/companyData'
import { clockText, day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { nextId, update } from '../core/rows'
import { officeCompany } from './access'

declare module '../core/db' {
  interface Db {
    /** The newest first. */
    qualificationFeeChanges: (QualificationFeeChange & { eid: number })[]
    ladderChanges: (LadderChange & { eid: number })[]
  }
}

const now = () => clockText(unixNow())

const { partner } = endpoints

/** Percent of a management fee that the platform takes. */
const PLATFORM_RATE = 20

const feeOf = ({ useFee, type_id, ...holding }: Holding): QualificationFee => ({
  certificateNum: `D237${holding.id}`,
  ...holding,
  type_id: String(type_id),
  useFee: String(useFee),
})

const named = { insert: '新增', update: '修改', delete: '删除' }
type Side = NonNullable<QualificationFeeChange['now_arr']>

function noteFee(db: Db, eid: number, type: keyof typeof named, before?: Side, after?: Side, time = unixNow()) {
  db.qualificationFeeChanges.unshift({
    eid,
    type,
    updated_type_str: named[type],
    updated_at_str: clockText(time),
    before_arr: before,
    now_arr: after,
  })
}

seed('qualificationFeeChanges', [], (db) => {
  const { id } = db.companies[0]!
  const held = ofCompany(db.holdings, id)
  for (const [place, { qualificationName, useFee }] of held.entries()) {
    const after = { qualificationName, useFee: String(useFee) }
    const time = unixNow() - (held.length - place) * 9 * day
    noteFee(db, id, 'insert', undefined, { ...after, useFee: '2000' }, time)
    if (place % 2) noteFee(db, id, 'update', { ...after, useFee: '2000' }, after, time + 2 * day)
  }
})

seed('ladderChanges', [], (db) => {
  const { id: eid } = db.companies[0]!
  const change = (daysAgo: number) => ({ eid, updated_at_str: clockText(unixNow() - daysAgo * day) })
  db.ladderChanges.push(
    { ...change(12), update_type: 2, name: '第二阶梯', desc: '工程管理费比例', value_type: 1, before: '1.8', now: '1.5' },
    { ...change(30), update_type: 1, name: '第三阶梯', desc: '区间金额', value_type: 2, before: '', now: '无上限' },
    { ...change(31), update_type: 3, name: '第四阶梯', desc: '区间金额', value_type: 2, before: '80000000', now: '' },
    { ...change(64), update_type: 2, name: '第一阶梯', desc: '区间金额', value_type: 2, before: '3000000', now: '5000000' },
  )
})

handle(partner.qua_fee_list, ({ query, member, db }) => {
  const held = ofCompany(db.holdings, officeCompany(db, member, query.eid).id)
  return pageOf(
    held
      .filter(({ qualificationName }) => qualificationName.includes(query.qualificationName ?? ''))
      .reverse()
      .map(feeOf),
    query,
  )
})

const holdingOf = (db: Db, eid: number, id: unknown) =>
  ofCompany(db.holdings, eid).find((each) => each.id === Number(id)) ?? fail(100, '资质不存在')

const sideOf = ({ qualificationName, useFee }: Holding) => ({ qualificationName, useFee: String(useFee) })

handle(partner.qua_fee_info, ({ query, member, db }) => feeOf(holdingOf(db, officeCompany(db, member, query.eid).id, query.id)))

handle(partner.qua_fee_add, ({ query, member, db }) => {
  const { id: eid } = officeCompany(db, member, query.eid)
  requireFields(query, { type_id: '请选择资质类型', useFee: '请输入资质授权费' })
  if (ofCompany(db.holdings, eid).some(({ type_id }) => type_id === Number(query.type_id))) fail(100, '该资质已存在')
  const { issuingCertificateTime, effectiveTime, qualificationName } = query
  const holding = {
    id: nextId(db.holdings),
    eid,
    type_id: Number(query.type_id),
    qualificationName,
    issuingCertificateTime,
    effectiveTime,
    useFee: Number(query.useFee),
  }
  db.holdings.push(holding)
  noteFee(db, eid, 'insert', undefined, sideOf(holding))
  return null
})

handle(partner.qua_fee_edit, ({ query, member, db }) => {
  const { id: eid } = officeCompany(db, member, query.eid)
  const holding = holdingOf(db, eid, query.id)
  const before = sideOf(holding)
  update(holding, { useFee: Number(query.useFee) })
  noteFee(db, eid, 'update', before, sideOf(holding))
  return null
})

handle(partner.qua_fee_del, ({ query, member, db }) => {
  const { id: eid } = officeCompany(db, member, query.eid)
  const holding = holdingOf(db, eid, query.id)
  db.holdings = db.holdings.filter((each) => each !== holding)
  noteFee(db, eid, 'delete', sideOf(holding))
  return null
})

handle(partner.qua_fee_log, ({ query, member, db }) => {
  const { id } = officeCompany(db, member, query.eid)
  const isFound = ({ before_arr, now_arr }: QualificationFeeChange) =>
    (now_arr ?? before_arr)!.qualificationName.includes(query.qualificationName ?? '')
  return pageOf(ofCompany(db.qualificationFeeChanges, id).filter(isFound), query)
})

const OPEN = '无上限'
const isOpen = (end: FeeTier['endAmount']) => !end || end === OPEN
const platformRate = (rate: number) => Math.max(0.3, Math.round(rate * PLATFORM_RATE) / 100)

handle(partner.project_fee_ratio, ({ query, member, db }) => {
  officeCompany(db, member, query.eid)
  return { data: PLATFORM_RATE }
})

handle(partner.project_fee_list, ({ query, member, db }) =>
  db.feeLadders.get(officeCompany(db, member, query.eid).id)!.map((tier) => ({
    ...tier,
    endAmount: isOpen(tier.endAmount) ? '' : tier.endAmount,
    platformRate: platformRate(tier.parentCompanyRate),
  })),
)

const ordinals = '一二三四五六七八九十'
const parts = [
  { key: 'endAmount', desc: '区间金额', value_type: 2 },
  { key: 'parentCompanyRate', desc: '工程管理费比例', value_type: 1 },
] as const

handle(partner.project_fee_save, ({ query, member, db }) => {
  const { id: eid } = officeCompany(db, member, query.eid)
  const saved = query.tableData.map(({ startAmount, endAmount, parentCompanyRate }) => ({
    startAmount: Number(startAmount),
    endAmount: isOpen(endAmount) ? OPEN : String(Number(endAmount)),
    parentCompanyRate: Number(parentCompanyRate),
  }))
  const before = db.feeLadders.get(eid)!
  for (let place = 0; place < Math.max(before.length, saved.length); place++) {
    for (const { key, desc, value_type } of parts) {
      const [old, next] = [before[place]?.[key], saved[place]?.[key]]
      if (old === next) continue
      const update_type = old === undefined ? 1 : next === undefined ? 3 : 2
      db.ladderChanges.unshift({
        eid,
        update_type,
        name: `第${ordinals[place]}阶梯`,
        desc,
        value_type,
        before: String(old ?? ''),
        now: String(next ?? ''),
        updated_at_str: now(),
      })
    }
  }
  db.feeLadders.set(eid, saved)
  return null
})

handle(partner.project_fee_log, ({ query, member, db }) => {
  const { id } = officeCompany(db, member, query.eid)
  return pageOf(
    ofCompany(db.ladderChanges, id).filter(({ name }) => name.includes(query.fee_name ?? '')),
    query,
  )
})
