import { reactive } from 'vue'
import { api } from '@/api'
import { needResult, readPage } from '@/api/answers'
import { isUnclear } from '@/api/failure'
import { track } from '@/api/track'
import type { Id } from '@/api/types/values'
import { useBankCard } from '@/composables/forms/useBankCard'
import { readAnybody, useIdCard } from '@/composables/forms/useIdCard'
import { useSubmit } from '@/composables/forms/useSubmit'
import { announce } from '@/composables/records/useChanges'
import { useUnsavedForm } from '@/composables/unsaved/useUnsaved'
import { leavePages } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { nowSeconds } from '@/utils/time'

const NOTICE_MS = 1500
const CLOCKS_DIFFER_S = 300

/** A salesman on the way into a store: phone, ID card and maybe the bank card that their income goes to. */
export function useNewStaff(storeId: () => Id) {
  const idCard = useIdCard(readAnybody)
  const bankCard = useBankCard()
  const entered = reactive({
    phone: '',
    idCard: idCard.card,
    bankCard: bankCard.card,
    /** Whom the server has taken in already, when their cards still have to follow. */
    added: undefined as { tel: string; member_id: number } | undefined,
    /** When the first answer got lost, in seconds: they may be there already. */
    lostAt: 0,
  })
  const unsaved = useUnsavedForm(() => `meinfo/store/add/index ${storeId()}`, { data: entered })
  /** What the server says to somebody whose cards it knows. */
  let known = ''

  /** Who they are, and whether a card of theirs is there, the server tells only when it takes them in. */
  async function removeIfAdded() {
    const { rows } = readPage(await api.service.staff_manage.get({ sign_service_id: storeId(), name: idCard.card.name, page: 1 }))
    const added = rows.find(({ tel, add_time }) => tel === entered.phone && add_time > entered.lostAt - CLOCKS_DIFFER_S)
    if (added) await api.service.del_staff.post({ sign_service_id: storeId(), staff_id: added.id })
    entered.lostAt = 0
  }

  async function addStaff() {
    if (entered.lostAt) await removeIfAdded()
    const { name, personal_id: id_card } = idCard.card
    const tel = entered.phone
    const taken = needResult(await api.service.add_staff.get({ sign_service_id: storeId(), name, tel, id_card }))
    track({ event_name: 'add_success', employee_id: taken.staff_id, position: '业务员' })
    announce('staff')
    known = taken.bank_card ? taken.bank_card_msg || '添加成功' : ''
    entered.added = { tel, member_id: taken.member_id }
  }

  async function addWithCards() {
    const hasCard = bankCard.isBegun()
    if (entered.added?.tel !== entered.phone) await addStaff()
    if (known) return
    const { name, personal_id, personal_id_face, personal_id_back, validPeriod, issueAuthority } = idCard.card
    const { bank_card_number, deposit_bank, phone: cardPhone } = bankCard.card
    await api.me.add_staff_bankcard.post({
      member_id: entered.added!.member_id,
      name,
      personal_id,
      personal_id_face,
      personal_id_back,
      validPeriod,
      issueAuthority,
      bank_card_number,
      deposit_bank,
      phone: cardPhone,
      type: hasCard ? 0 : 1,
    })
  }

  async function send() {
    if (bankCard.isBegun() && !(await bankCard.verify(idCard.card))) return false
    try {
      await addWithCards()
    } catch (error) {
      if (isUnclear(error)) {
        entered.added = undefined
        entered.lostAt ||= nowSeconds()
      }
      throw error
    }
  }

  const sending = useSubmit(send, {
    checks: () => [
      [entered.phone.length !== 11, '员工手机号有误'],
      ...idCard.photoChecks(),
      ...(bankCard.isBegun() ? bankCard.checks() : []),
    ],
    unsaved,
  })

  return {
    entered,
    idCard,
    bankCard,
    busy: sending.busy,
    async save() {
      if (!(await sending.submit())) return
      if (known) return sending.leadOn(0, () => confirm({ content: known, notice: true }).then(() => leavePages()))
      toast('添加成功', NOTICE_MS, true)
      sending.leadOn(NOTICE_MS)
    },
  }
}
