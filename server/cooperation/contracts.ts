import { endpoints } from '../../src/api/endpoints/all'
import type { ContractTask } from '../../src/api/types/cooperation'
import { type Db, seed } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'

/** A special project whose contract is signed and handed in. */
interface ContractRow extends ContractTask {
  /** Yuan, and photos joined by ","; empty until they are handed in. */
  content: string
  images: string
}

declare module '../core/db' {
  interface Db {
    contracts: ContractRow[]
  }
}

seed('contracts', [1, 2, 3].map((id) => ({
  id,
  contract_title: ['专项工程联营合同', '劳务分包合同', '施工总承包合同'][id - 1],
  contract_file: `/images/page/${id}.svg?name=${encodeURIComponent('合同')}`,
  content: '',
  images: '',
})))

const { company } = endpoints
const contractOf = (db: Db, id: unknown) => db.contracts.find((each) => each.id === Number(id)) ?? fail(100, '任务不存在')

handle(company.specialInfo, ({ query, db }) => {
  const { id, contract_title, contract_file } = contractOf(db, query.id)
  return { id, contract_title, contract_file }
})

handle(company.specialEqb, ({ query, db }) => `签约短信已发送，请查收《${contractOf(db, query.id).contract_title}》`)

handle(company.usersUpload, ({ query, db }) => {
  const { id, content, images } = query
  requireFields({ content }, { content: '请输入合同额度' })
  Object.assign(contractOf(db, id), { content, images })
  return null
})
