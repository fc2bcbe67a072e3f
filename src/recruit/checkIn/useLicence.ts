import { reactive } from 'vue'
import { api } from '@/api'
import { readPage, readRecord } from '@/api/answers'
import { quietly, takeFailure } from '@/api/failure'
import type { LicenceForm } from '@/api/types/companies'
import type { Place } from '@/components/place/place'
import { useSubmit } from '@/composables/forms/useSubmit'
import { useUnsavedForm } from '@/composables/unsaved/useUnsaved'
import { uploadPicture } from '@/composables/uploads/uploads'
import { goBack, openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { useRestart } from './useRestart'

interface Options {
  /** Where the company has its office, and how that reads. */
  place: () => Partial<Place>
  address: () => string
  query: { position_type: string; sharePhone?: string }
  tell: (event_name: string, fields: object) => void
}

type Reading = Omit<LicenceForm, 'id' | 'type' | 'office_location' | 'lng' | 'lat' | 'province_id' | 'city_id' | 'invite_member_id'>

const empty = (): Reading => ({
  name: '',
  business_license: '',
  business_license_number: '',
  registered_capital: '',
  business_licence_address: '',
  business_sphere: '',
  business_license_establishment_date: '',
  approvedTime: '',
  legal_name: '',
})

const FORBIDDEN = 0
const BEGUN = 10

/** The check-in of this company that has only begun. */
async function findBegun(company: string) {
  const { rows } = readPage({ result: (await api.login.get_company_info()).result })
  return rows.filter(({ name, status }) => name === company && status === BEGUN).map(({ id }) => id)
}

/** The first step of a company's check-in: its licence, photographed, read and corrected. */
export function useLicence({ place, address, query, tell }: Options) {
  const licence = reactive(empty())
  const unsaved = useUnsavedForm(() => 'licence', { data: licence })
  /** The check-in that this page has begun. */
  let id = ''

  async function read(business_license: string) {
    const found = readRecord(await api.settle.ocrinfo.post({ type: 3, url: business_license }))
    Object.assign(licence, {
      name: found?.companyName ?? '',
      business_license,
      business_license_number: found?.creditCode ?? '',
      registered_capital: found?.registeredCapital ?? '',
      business_licence_address: found?.businessAddress ?? '',
      business_sphere: found?.businessScope ?? '',
      business_license_establishment_date: found?.RegistrationDate ?? '',
      approvedTime: found?.issueDate ?? '',
      legal_name: found?.legalPerson ?? '',
    })
  }

  async function photograph() {
    const picture = await uploadPicture()
    if (!picture) return
    await withLoading('解析中', () => read(picture))
    const { name: company_name } = licence
    tell('businessLicense_identifyClick', { company_name })
    const verdict = await api.work.check_green({ text: company_name }).catch(takeFailure)
    tell('companyname_input', {
      company_name,
      input_type: '自动识别',
      character_amount: company_name.length,
      exception_marking: verdict.result?.msg,
    })
  }

  /** Resolves to whether the check-in goes on. */
  async function send() {
    const name = licence.name.trim()
    const { result: verdict } = await api.work.check_green({ text: name })
    if (verdict?.code === FORBIDDEN) {
      toast(`公司名称含有：${verdict?.msg ?? ''}`, 3000)
      return false
    }
    const { lng = '', lat = '', province_id = '', city_id = '' } = place()
    const form = {
      ...licence,
      id,
      type: query.position_type,
      name,
      office_location: address(),
      lng,
      lat,
      province_id,
      city_id,
      invite_member_id: query.sharePhone ?? '',
    }
    const { result } = await api.login.check_in_step1(form, () => findBegun(name))
    // Nothing from who says that it has arrived.
    id = String(result ?? (id || (await findBegun(name))[0] || ''))
  }

  const { submit, busy, leadOn } = useSubmit(send, {
    overlay: '',
    checks: () => [
      [!licence.business_license, '请识别营业执照'],
      [!licence.name.trim(), '请填写公司名称'],
      [!place().lng, '请选择办公地点'],
    ],
    // The page stays below the next step, which leads back to it.
    unsaved: { ...unsaved, close: (go) => go() },
  })

  const restart = useRestart(
    () => unsaved.close(goBack),
    () => {
      const current_stage = licence.business_license_number ? '识别完成' : '填写中'
      tell('restart_click', { submission_time: Date.now(), current_stage })
    },
  )

  return {
    licence,
    busy,
    photograph,

    async next() {
      quietly(api.login.help_completed({ status: 1 }))
      if (!(await submit())) return
      const { position_type } = query
      leadOn(0, () => openPage('recruit/initHireEmployees/industry', { id, position_type, name: licence.name.trim() }))
    },

    restart,
  }
}

export type Licence = ReturnType<typeof useLicence>
