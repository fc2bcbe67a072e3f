import { onLoad } from '@dcloudio/uni-app'
import { computed } from 'vue'
import { api } from '@/api'
import { takeFailure } from '@/api/failure'
import { track } from '@/api/track'
import { requireLogin } from '@/app/session'
import { pickPlace } from '@/components/place/pickPlace'
import type { Place } from '@/components/place/place'
import { useLoginFirst } from '@/composables/actions/useLoginFirst'
import { useSubmit } from '@/composables/forms/useSubmit'
import { usePageView } from '@/composables/page/usePageView'
import { uploadPicture } from '@/composables/uploads/uploads'
import { goBack, openPage, takePageData, usePageQuery } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { readStored } from '@/storage/storage'
import { forgetInviter, inviterOf } from '../inviter'
import { COMPANY, settleTitle, storeKind } from '../kinds'
import { areSamePerson, companyGap, personalChecks } from './checks'
import { companyForm, entriesOf, fieldsAt, personalForm, personalTitle } from './form'
import { useEntries } from './useEntries'

const PAGE = 'settle/addcompany/addcompany'
const NOTICE_MS = 1500

/** The server knows districts that the app's own tree lacks. */
async function findIds({ province: province_name, city: city_name, district: area_name }: Place) {
  const found = withLoading('加载中', () => api.settle.get_area_id_by_name.get({ province_name, city_name, area_name }))
  return (await found.catch(takeFailure)).result ?? {}
}

/** The application of a service centre or a print shop, in the making. */
export function useApplication() {
  const query = usePageQuery(PAGE)
  const kind = computed(() => storeKind(query.sign_service_type))
  const form = useEntries(() => ({ kind: kind.value, storeId: query.sign_service_id }))
  const { store, idCard, bankCard, account, entries } = form
  const withLogin = useLoginFirst()

  const title = computed(() => settleTitle(kind.value, store.types))
  const page_id = computed(() => `${PAGE}?sign_service_type=${kind.value}`)
  const view = usePageView(() => title.value, {
    id: () => page_id.value,
    details: () => ({ settle_type_name: store.types === COMPANY ? '企业' : '个人' }),
  })
  const tell = (event_name: string, details: object = {}) => track({ event_name, page_id: page_id.value, ...details })
  /** Print shops have one name for all that is submitted. */
  const tellSubmit = (centre: string, details: object) =>
    tell(kind.value === 1 ? centre : 'form_input_tw', { input_time_consume: view.stayed(), ...details })

  const openStores = () => openPage('settle/partner/partner', { type: store.types, sign_service_type: kind.value }, { how: 'replace' })

  onLoad(() => {
    const { store: upgraded } = takePageData(PAGE)
    if (upgraded) form.fill(entriesOf(upgraded))
    // After a reload only the list knows the store.
    else if (query.sign_service_id) return void openStores()
    withLogin(() => form.begin(query.isCom ? { types: COMPANY } : {}))
  })

  const circumstances = () => ({
    kind: kind.value,
    inviter: inviterOf(kind.value),
    isPc: query.isPc,
    ownPhone: readStored('userPhone') ?? '',
  })

  function sendPersonal() {
    const { address_detail: company_address, s_date, e_date } = store
    const store_name = personalTitle(store, kind.value)
    const businesshour = `${s_date}-${e_date}`
    tellSubmit('form_input_partner', { store_name, legal_name: idCard.card.name, company_address, businesshour })
    if (form.hasDraft()) tell('click_save_draft', { transient_state: true })
    return api.settle.sign_service_settled_personal.post(personalForm(entries(), circumstances()))
  }

  async function sendCompany() {
    if (!(await bankCard.verify(idCard.card))) return false
    await api.settle.settleadd.post(companyForm(entries(), circumstances(), query.sign_service_id))
    tell(kind.value === 1 ? 'apply_success' : 'apply_success_tw', { settle_type_name: '企业' })
  }

  const personal = useSubmit(sendPersonal, { checks: () => personalChecks(entries(), kind.value), unsaved: form.unsaved })
  const company = useSubmit(sendCompany, { unsaved: form.unsaved })

  async function confirmPerson() {
    if (store.types !== COMPANY || areSamePerson(entries())) return true
    await confirm({ content: '营业执照的法人与上传的法人身份信息不一致，请检查并重新上传', notice: true })
    return false
  }

  /** Phone numbers, and numbers and photos of cards, are not for the collector. */
  function companyFacts() {
    const { address_detail, s_date, e_date, bank_account_name } = store
    return {
      address_detail,
      s_date,
      e_date,
      bank_account_name,
      store_name: store.title,
      business_license: store.business_license_img,
      legal_name: idCard.card.name,
      legal_bank_name: bankCard.card.deposit_bank,
      bank_name: account.card.deposit_bank,
    }
  }

  async function submitCompany() {
    if (!(await confirmPerson())) return false
    const content = '提交后进入审核状态，审核完成前不可修改，请确认信息真实且完备'
    if (!(await confirm({ title: '确认提交', content }))) return false
    const [check_failure, notice] = companyGap(entries(), kind.value) ?? []
    tellSubmit('form_submit', notice ? { check_failure } : companyFacts())
    toast(notice)
    return !notice && company.submit()
  }

  return {
    ...form,
    kind,
    title,
    confirmPerson,
    isUpgrade: computed(() => Boolean(query.sign_service_id)),
    busy: computed(() => personal.busy.value || company.busy.value),

    async pickPlace() {
      const { address_longitude: lng, address_latitude: lat, located } = store
      const place = await pickPlace({ lng, lat, city: located?.city, district: located?.county })
      if (!place) return
      if (!place.area_id) Object.assign(place, await findIds(place))
      Object.assign(store, fieldsAt(place, kind.value))
      tell('select_business_address', { district_name: place.district })
    },

    async photographLicence() {
      const url = await uploadPicture()
      if (!url) return
      const { result } = await withLoading('解析中', () => api.settle.ocrinfo.post({ type: 3, url }))
      Object.assign(store, {
        business_license_img: url,
        company_name: result?.companyName ?? '',
        business_licence_number: result?.creditCode ?? '',
        legalPerson: result?.legalPerson ?? '',
      })
      confirmPerson()
    },

    async submit() {
      if (!requireLogin()) return
      const isCompany = store.types === COMPANY
      if (!(await (isCompany ? submitCompany() : personal.submit()))) return
      forgetInviter(kind.value)
      toast('提交成功', NOTICE_MS, true)
      const { leadOn } = isCompany ? company : personal
      leadOn(NOTICE_MS, query.isBack ? goBack : openStores)
    },
  }
}

export type Application = ReturnType<typeof useApplication>
