import { reactive } from 'vue'
import { api } from '@/api'
import type { NewBankCard } from '@/api/types/identity'
import { uploadPicture } from '@/composables/uploads/uploads'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { hasPassed, type IdCardRecord } from './useIdCard'
import type { Check } from './useSubmit'

/** A bank card: typed or photographed, and checked against its owner. */
export function useBankCard() {
  const card = reactive<NewBankCard>({ bank_card_number: '', deposit_bank: '', deposit_branch: '', phone: '' })

  return {
    card,
    isBegun: () => Boolean(card.bank_card_number || card.deposit_bank || card.phone),

    async photograph() {
      const imageUrl = await uploadPicture()
      if (!imageUrl) return
      const { result } = await withLoading('识别中', () => api.me.bank_card_ocr.post({ imageUrl }))
      card.bank_card_number = result?.card_num ?? ''
      card.deposit_bank = result?.bank_name ?? ''
    },

    checks: (): Check[] => [
      [!card.phone, '请输入银行预留号码'],
      [card.phone.length < 11, '银行预留号码有误'],
      [!card.deposit_bank.trim(), '请输入开户银行'],
      [!card.bank_card_number, '请输入银行卡号'],
    ],

    /** Do the card, its phone number and its owner belong together? The user is told why not. */
    async verify({ name, personal_id }: Pick<IdCardRecord, 'name' | 'personal_id'>) {
      const { bank_card_number: bankCard, phone: mobile } = card
      const { result } = await api.me.bank_meta_verify.post({ userName: name, identifyNum: personal_id, bankCard, mobile })
      if (hasPassed(result)) return true
      toast(result?.subText || '信息校验未通过，请检查', 3000)
      return false
    },
  }
}

export type BankCardForm = ReturnType<typeof useBankCard>
