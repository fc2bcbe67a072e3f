import { ref } from 'vue'
import { api } from '@/api'
import { needResult } from '@/api/answers'
import { track } from '@/api/track'
import type { Id } from '@/api/types/values'
import { useBankCard } from '@/composables/useBankCard'
import { announce } from '@/composables/useChanges'
import { useIdCard } from '@/composables/useIdCard'
import { useSubmit } from '@/composables/useSubmit'
import { useUnsaved } from '@/composables/useUnsaved'
import { confirm, toast } from '@/utils/feedback'

const NOTICE_MS = 1500

/** A salesman on the way into a store: phone, ID card and maybe the bank card that their income goes to. */
export function useNewStaff(storeId: () => Id) {
  const phone = ref('')
  const idCard = useIdCard((type, url) => api.settle.ocrinfo.post({ type, url }))
  const bankCard = useBankCard()
  /** Whom the server has taken in already, when their cards still have to follow. */
  let added: { tel: string; member_id: number } | undefined
  /** What the server says to somebody whose cards it knows. */
  let known = ''

  async function addStaff() {
    const { name, personal_id: id_card } = idCard.card
    const tel = phone.value
    const taken = needResult(await api.service.add_staff.get({ sign_service_id: storeId(), name, tel, id_card }))
    track({ event_name: 'add_success', employee_id: taken.staff_id, position: '业务员' })
    announce('staff')
    known = taken.bank_card ? taken.bank_card_msg || '添加成功' : ''
    added = { tel, member_id: taken.member_id }
  }

  async function send() {
    const hasCard = bankCard.isBegun()
    if (hasCard && !(await bankCard.verify(idCard.card))) return false
    if (added?.tel !== phone.value) await addStaff()
    if (known) return
    const { name, personal_id, personal_id_face, personal_id_back, validPeriod, issueAuthority } = idCard.card
    const { bank_card_number, deposit_bank, phone: cardPhone } = bankCard.card
    await api.me.add_bankcard.post({
      member_id: added!.member_id,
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

  const sending = useSubmit(send, {
    checks: () => [
      [phone.value.length !== 11, '员工手机号有误'],
      ...idCard.photoChecks(),
      ...(bankCard.isBegun() ? bankCard.checks() : []),
    ],
  })

  let saved = false
  const isBegun = () => Boolean(phone.value || idCard.card.personal_id_face || bankCard.isBegun())
  const { leave, close } = useUnsaved(() => 'meinfo/store/add/index', () => (!saved && isBegun()) || undefined)

  return {
    phone,
    idCard,
    bankCard,
    busy: sending.busy,
    leave,
    async save() {
      saved = await sending.submit()
      if (!saved) return
      if (known) return sending.leave(0, () => confirm({ content: known, notice: true }).then(() => close()))
      toast('添加成功', NOTICE_MS, true)
      sending.leave(NOTICE_MS, close)
    },
  }
}
