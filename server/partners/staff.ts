import { endpoints } from '../../src/api/endpoints/all'
import type { Db } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { isIdNumber } from '../invent/people'
import { memberByPhone, newMember } from '../members/memberData'
import { addPerson, mustManage, peopleOf } from './storeData'

const { service } = endpoints

handle(service.add_staff, ({ query, member, db }) => {
  const { sign_service_id: store, name, tel, id_card } = query
  mustManage(db, member, store)
  requireFields(query, { name: '请输入姓名', tel: '请输入员工手机号码', id_card: '请输入身份证号码' })
  if (!isIdNumber(id_card)) fail(100, '身份证号码有误')
  if (peopleOf(db, store).some((person) => person.tel === tel)) fail(100, '该员工已存在')
  const added = memberByPhone(db, tel) ?? newMember(db, tel, { nickname: name })
  const bank_card = db.bankCards.some(({ member_id }) => member_id === added.member_id)
  return {
    staff_id: addPerson(db, Number(store), added, { name }).id,
    member_id: added.member_id,
    bank_card,
    bank_card_msg: bank_card ? '添加成功，该员工已绑定银行卡，无需重复绑定' : '',
  }
})

/** The legal person stays whatever happens. */
const staffOf = (db: Db, store: unknown) => peopleOf(db, store).filter(({ position }) => position !== '法人')

const findStaff = (db: Db, store: unknown, id: unknown) =>
  staffOf(db, store).find((person) => person.id === Number(id)) ?? fail(100, '员工不存在')

/** A store has one shop owner: a new one takes the place of the old. */
handle(service.edit_position, ({ query, member, db }) => {
  mustManage(db, member, query.sign_service_id)
  const chosen = findStaff(db, query.sign_service_id, query.staff_id)
  if (query.position === '店长') for (const person of staffOf(db, query.sign_service_id)) person.position = '业务员'
  chosen.position = query.position
})

handle(service.del_staff, ({ query, member, db }) => {
  mustManage(db, member, query.sign_service_id)
  const gone = findStaff(db, query.sign_service_id, query.staff_id)
  db.storePeople = db.storePeople.filter((person) => person !== gone)
})
