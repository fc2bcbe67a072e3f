import { onLoad } from '@dcloudio/uni-app'
import { computed, reactive } from 'vue'
import { api } from '@/api'
import { takeFailure } from '@/api/failure'
import { track } from '@/api/track'
import { requireLogin } from '@/app/session'
import { pickPlace } from '@/components/place/pickPlace'
import type { Place } from '@/components/place/place'
import { useBankCard } from '@/composables/useBankCard'
import { useIdCard } from '@/composables/useIdCard'
import { useLoginFirst } from '@/composables/useLoginFirst'
import { usePageView } from '@/composables/usePageView'
import { uploadPicture } from '@/composables/uploads'
import { useSubmit } from '@/composables/useSubmit'
import { useUnsaved } from '@/composables/useUnsaved'
import { confirm, toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { goBack, leaveAfter, openPage, takePageData, usePageQuery } from '@/utils/navigate'
import { readStored } from '@/utils/storage'
import { forgetInviter, inviterOf } from '../inviter'
import { COMPANY, settleTitle, storeKind } from '../kinds'
import { areSamePerson, companyGap, personalChecks } from './checks'
import { dropDraft, keepDraft, readDraft } from './drafts'
import { companyForm, emptyStore, entriesOf, fieldsAt, personalForm, personalTitle, type Entries } from './form'

const PAGE = 'settle/addcompany/addcompany'
const NOTICE_MS = 1500

/** The application of a service centre or a print shop, in the making. */
export function useApplication() {
  const query = usePageQuery(PAGE)
  const kind = computed(() => storeKind(query.sign_service_type))
  const store = reactive(emptyStore())
  const idCard = useIdCard((type, url) => api.settle.ocrinfo.post({ type, url }))
  const bankCard = useBankCard()
  const account = useBankCard()
  const withLogin = useLoginFirst()

  const title = computed(() => settleTitle(kind.value, store.types))
  const page_id = computed(() => `${PAGE}?sign_service_type=${kind.value}`)
  const view = usePageView(() => title.value, {
    id: () => page_id.value,
    details: () => ({ settle_type_name: store.types === COMPANY ? '企业' : '个人' }),
  })
  const tell = (event_name: string, details: object = {}) => track({ event_name, page_id: page_id.value, ...details })
  const tellForm = (centre: string, details: object) =>
    tell(kind.value === 1 ? centre : 'form_input_tw', { input_time_consume: view.stayed(), ...details })

  const entries = (): Entries => ({
    store: { ...store },
    idCard: { ...idCard.card },
    bankCard: { ...bankCard.card },
    account: { ...account.card },
  })

  function fill(given: Entries | undefined) {
    if (!given) return
    Object.assign(store, given.store)
    Object.assign(idCard.card, given.idCard)
    Object.assign(bankCard.card, given.bankCard)
    Object.assign(account.card, given.account)
  }

  /** The page as it was opened or put aside; empty while there is nothing to lose. */
  let saved = ''
  const state = () => JSON.stringify(entries())
  const { leave, close, takeBack } = useUnsaved(
    () => `${page_id.value} ${query.sign_service_id}`,
    () => (saved && state() !== saved ? entries() : undefined),
  )

  function begin() {
    store.tel_num ||= readStored('userPhone') ?? ''
    const draft = readDraft(kind.value, query.sign_service_id)
    fill(draft)
    if (draft) toast('已恢复暂存内容，证件和银行卡号需重新填写', 3000)
    if (query.isCom) store.types = COMPANY
    saved = state()
    fill(takeBack())
  }

  onLoad(() => {
    const { store: upgraded } = takePageData(PAGE)
    if (upgraded) fill(entriesOf(upgraded))
    // After a reload only the list knows the store.
    else if (query.sign_service_id) return void openStores()
    withLogin(begin)
  })

  const openStores = () =>
    openPage('settle/partner/partner', { type: store.types, sign_service_type: kind.value }, { how: 'replace' })

  function finish() {
    saved = ''
    dropDraft(kind.value, query.sign_service_id)
    forgetInviter(kind.value)
    toast('提交成功', NOTICE_MS, true)
    leaveAfter(NOTICE_MS, () => close(query.isBack ? goBack : openStores))
  }

  const circumstances = () => ({ kind: kind.value, inviter: inviterOf(kind.value), isPc: query.isPc })

  const personal = useSubmit(
    () => {
      const { tel_num: phoneNumber, address_detail: company_address, s_date, e_date } = store
      tellForm('form_input_partner', {
        store_name: personalTitle(store, kind.value),
        legal_name: idCard.card.name,
        phoneNumber,
        company_address,
        businesshour: `${s_date}-${e_date}`,
      })
      if (readDraft(kind.value, query.sign_service_id)) tell('click_save_draft', { transient_state: true })
      return api.settle.sign_service_settled_personal.post(personalForm(entries(), circumstances()))
    },
    { checks: () => personalChecks(entries(), kind.value) },
  )

  const company = useSubmit(async () => {
    if (!(await bankCard.verify(idCard.card))) return false
    await api.settle.settleadd.post(companyForm(entries(), circumstances(), query.sign_service_id))
  })

  async function checkPerson() {
    if (store.types !== COMPANY || areSamePerson(entries())) return true
    await confirm({ content: '营业执照的法人与上传的法人身份信息不一致，请检查并重新上传', notice: true })
    return false
  }

  async function submitCompany() {
    if (!(await checkPerson())) return false
    const content = '提交后进入审核状态，审核完成前不可修改，请确认信息真实且完备'
    if (!(await confirm({ title: '确认提交', content }))) return false
    const [check_failure, notice] = companyGap(entries(), kind.value) ?? []
    if (notice) {
      tellForm('form_submit', { check_failure })
      toast(notice)
      return false
    }
    // Numbers and photos of cards are not for the collector.
    const { title: store_name, business_license_img: business_license, tel_num: phoneNumber, address_detail, s_date, e_date } = store
    const { legal_phone, bank_account_name } = store
    tellForm('form_submit', {
      store_name, business_license, phoneNumber, address_detail, s_date, e_date, legal_phone, bank_account_name,
      legal_name: idCard.card.name,
      legal_bank_name: bankCard.card.deposit_bank,
      bank_name: account.card.deposit_bank,
    })
    if (!(await company.submit())) return false
    tell(kind.value === 1 ? 'apply_success' : 'apply_success_tw', { settle_type_name: '企业' })
    return true
  }

  /** The server knows districts that the app's own tree lacks. */
  async function findIds({ province: province_name, city: city_name, district: area_name }: Place) {
    const found = withLoading('加载中', () => api.settle.get_area_id_by_name.get({ province_name, city_name, area_name }))
    return (await found.catch(takeFailure)).result ?? {}
  }

  return {
    store,
    idCard,
    bankCard,
    account,
    kind,
    title,
    leave,
    checkPerson,
    isUpgrade: computed(() => Boolean(query.sign_service_id)),
    busy: computed(() => personal.busy.value || company.busy.value),

    async pickPlace() {
      const { address_longitude: lng, address_latitude: lat, located } = store
      const place = await pickPlace({ lng, lat, city: located?.city, district: located?.county as never })
      if (!place) return
      if (!place.area_id) Object.assign(place, await findIds(place))
      Object.assign(store, fieldsAt(place, kind.value))
      tell('select_business_address', { district_name: place.district })
    },

    async photographLicence() {
      const url = await uploadPicture()
      if (!url) return
      const { result } = await withLoading('解析中', () => api.settle.ocrinfo.post({ type: 3, url }))
      const { companyName: company_name = '', creditCode: business_licence_number = '', legalPerson = '' } = result
      Object.assign(store, { business_license_img: url, company_name, business_licence_number, legalPerson })
      checkPerson()
    },

    keep() {
      const isKept = keepDraft(kind.value, query.sign_service_id, entries())
      if (isKept) saved = state()
      toast(isKept ? '暂存成功' : '暂存失败，请重试')
    },

    async submit() {
      if (!requireLogin()) return
      if (await (store.types === COMPANY ? submitCompany() : personal.submit())) finish()
    },
  }
}

export type Application = ReturnType<typeof useApplication>
