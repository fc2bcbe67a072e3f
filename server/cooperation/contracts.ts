import { endpoints } from '../../src/api/endpoints/all'
import type { BidTaskQuery, ContractRow } from '../../src/api/types/cooperation'
import { type Db, seed } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { ownRow } from '../core/rows'
import type { Member } from '../members/memberData'
import type { Bid } from './orderData'

interface HandedIn {
  /** Yuan, and photos joined by ",". */
  content: string
  images: string
  isConfirmed: boolean
}

declare module '../core/db' {
  interface Db {
    /** By the order's id. */
    contracts: Map<number, HandedIn>
  }
}

seed('contracts', new Map())

const { company } = endpoints
const titleOf = ({ pro_name }: Bid) => `${pro_name}合作合同`
const ownBid = (db: Db, member: Member, id: unknown) => ownRow(db.bids, member, id, '任务不存在')

/** A company that has agreed to an order signs a contract. */
const contracts =
  (rowOf: (db: Db, bid: Bid) => ContractRow) =>
  ({ query, member, db }: { query: BidTaskQuery; member: Member; db: Db }) => {
    const mode = Number(query.type)
    const agreed = db.bids.filter((bid) => bid.member_id === member.member_id && bid.is_use === 2 && (!mode || bid.type === mode))
    return pageOf(
      agreed.map((bid) => rowOf(db, bid)),
      query,
    )
  }

handle(
  company.usersFinishlist,
  contracts((db, { id, pro_name }) => {
    const handedIn = db.contracts.get(id)
    return { id, pro_name, is_power: handedIn ? 1 : 0, is_edit: handedIn?.isConfirmed ? 1 : 0 }
  }),
)

handle(
  company.special,
  contracts((_, bid) => ({ id: bid.id, contract_title: titleOf(bid) })),
)

handle(company.specialInfo, ({ query, member, db }) => {
  const bid = ownBid(db, member, query.id)
  return { id: bid.id, contract_title: titleOf(bid), contract_file: `/documents/${encodeURIComponent('合作合同')}.doc` }
})

handle(company.specialEqb, ({ query, member, db }) => `签约短信已发送，请查收《${titleOf(ownBid(db, member, query.id))}》`)

handle(company.usersUpload, ({ query, member, db }) => {
  const { id, content, images } = query
  requireFields({ content }, { content: '请输入合同额度' })
  db.contracts.set(ownBid(db, member, id).id, { content, images, isConfirmed: false })
  return null
})

handle(company.uploadqd, ({ query, member, db }) => {
  const handedIn = db.contracts.get(ownBid(db, member, query.id).id) ?? fail(100, '请先上传施工合同')
  handedIn.isConfirmed = true
  return null
})
