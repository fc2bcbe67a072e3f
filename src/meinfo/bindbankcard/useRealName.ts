import { computed, shallowReactive } from 'vue'
import { api } from '@/api'
import { needResult, readRecord } from '@/api/answers'
import { quietly, takeFailure } from '@/api/failure'
import type { Member } from '@/api/types/members'
import { signInToChat } from '@/app/chat'
import { useBankCard } from '@/composables/forms/useBankCard'
import { cardOf, checkIdentity, useIdCard, type IdCardRecord } from '@/composables/forms/useIdCard'
import { useSubmit } from '@/composables/forms/useSubmit'
import { announce } from '@/composables/records/useChanges'
import { useRecord } from '@/composables/records/useRecord'
import { useUnsavedForm } from '@/composables/unsaved/useUnsaved'
import { mall } from '@/mall/api'
import type { PromoterApplication } from '@/mall/endpoints/promoters'
import { openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { useUserStore } from '@/store/user'
import type { entryOf } from './entry'

const NOTICE_MS = 1500
const PHOTOS_PASSED = '000000'

type Way = 'back' | { noback?: boolean }

/** Resolves to why the application was refused, or to nothing when it was taken. */
const applyAsPromoter = (application: PromoterApplication) =>
  mall.promoters.job_apply(application).then(
    () => '',
    (error) => takeFailure(error).message,
  )

/** Records who the member is, and a bank card of theirs where the entry asks for one. */
export function useRealName(entry: () => ReturnType<typeof entryOf>, givenName: () => string) {
  const user = useUserStore()
  const idCard = useIdCard()
  const bankCard = useBankCard()
  const form = shallowReactive<{ data?: object }>({})
  const unsaved = useUnsavedForm(() => `meinfo/bindbankcard/bindbankcard ${JSON.stringify(entry())}`, form)
  const hasCard = computed(() => entry().needsCard || bankCard.isBegun())
  let member: Member | undefined
  let way: Way = 'back'

  /** The identity on file, else the person last authorised in an order. */
  async function findIdentity(): Promise<Partial<IdCardRecord> | undefined> {
    const known = readRecord(await api.me.bankcard.post({}))
    if (known?.name) {
      const { name, personal_id, personal_id_face, personal_id_back, validPeriod, issueAuthority } = known
      if (personal_id_face) user.isRealName = true
      return { name, personal_id, personal_id_face, personal_id_back, validPeriod, issueAuthority }
    }
    const person = readRecord(await api.company.getOrderPersonalInfo.post())
    return person?.personal_name ? cardOf(person) : undefined
  }

  const record = useRecord(
    async () => ({ known: await findIdentity() }),
    ({ known }) => {
      if (known) idCard.prefill(known, entry().locks)
      else idCard.prefill({ name: givenName() }, false)
      form.data ??= { idCard: idCard.card, state: idCard.state, bankCard: bankCard.card }
    },
  )

  /** The way to one more card leaves an identity alone that is on file. */
  const mayReset = computed(() => !entry().addsCard || !user.isRealName)

  /** Resolves to whether the server accepts the photos too. */
  async function saveIdentity(card: object, type: '0' | '1') {
    const { personal_id_face: photo_url } = idCard.card
    const { result } = await api.me.add_bankcard.post({ ...idCard.card, ...card, photo_url, type })
    const photos = result?.operator_photo_res
    if (photos && photos.result !== PHOTOS_PASSED) {
      toast(photos.message || '信息校验未通过，请检查', NOTICE_MS)
      return false
    }
    if (result?.personal_id_face) user.isRealName = true
    announce('profile')
    quietly(signInToChat())
    return true
  }

  async function saveWithCard() {
    if (!(await bankCard.verify(idCard.card))) return false
    const { addsCard, signsFor: sign_service_id } = entry()
    if (addsCard && user.isRealName) await api.me.add_bankcard_package.get(bankCard.card)
    else if (!(await saveIdentity({ ...bankCard.card, sign_service_id }, '0'))) return false
    if (sign_service_id) quietly(api.me.service_e_sign({ sign_service_id }))
    if (addsCard) toast('添加成功', NOTICE_MS, true)
    way = addsCard ? 'back' : {}
  }

  const findMember = async () => (member ??= needResult(await api.common.userInfo.post()))

  async function saveAlone() {
    const applicant = entry().applies ? await findMember() : undefined
    if (applicant && !(await checkIdentity(applicant.member_mobile, idCard.card))) return false
    if (!(await saveIdentity({}, '1'))) return false
    const refusal =
      applicant &&
      (await applyAsPromoter({
        nickname: applicant.nickname,
        real_name: idCard.card.name,
        phone: applicant.member_mobile,
      }))
    toast(refusal || '提交成功', NOTICE_MS, true)
    way = entry().returns ? 'back' : { noback: true }
  }

  const { submit, busy, leadOn } = useSubmit(() => (hasCard.value ? saveWithCard() : saveAlone()), {
    checks: () => [...idCard.photoChecks(), ...(hasCard.value ? bankCard.checks() : [])],
    unsaved,
  })

  function goOn() {
    const query = way
    if (query === 'back') leadOn(NOTICE_MS)
    else leadOn(0, () => openPage('meinfo/bindbanklist/bindbanklist', query, { how: 'replace' }))
  }

  return {
    idCard,
    mayReset,
    bankCard,
    busy,
    record,
    load() {
      if (entry().applies) quietly(findMember())
      record.load()
    },
    async save() {
      if (await submit()) goOn()
    },
  }
}
