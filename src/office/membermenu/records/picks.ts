import type { OwnRecordFields } from '@/api/types/ownRecords'
import { locateForPost, pickPlace } from '@/components/place/pickPlace'
import { streetAddress } from '@/components/place/place'
import type { PathEntry } from '@/components/tree/paths'
import { pickPath, pickQualification } from '@/components/tree/pickPath'
import { companyQualifications, regions, staffCertificates, type TreeSource } from '@/components/tree/sources'
import { choose, toast } from '@/screen/feedback'
import { parseChineseAddress } from '@/utils/address'
import type { Field } from './recordForm'

/** One of several texts. A stored one that isn't offered stays as it is. */
export const oneOf = (texts: readonly string[], field: Omit<Field, 'shows' | 'pick'>): Field => ({
  ...field,
  shows: (form) => String(form[field.name] ?? ''),
  async pick(form) {
    const place = await choose([...texts], field.label, texts.indexOf(String(form[field.name])))
    return place === undefined ? undefined : { [field.name]: texts[place] }
  },
})

/** One qualification: its id as `type_id`, its path as the text `name`. */
const qualification = (name: string, source: TreeSource): Field => ({
  name: 'type_id',
  label: '资质类型',
  placeholder: '请选择资质',
  shows: (form) => String(form[name] ?? ''),
  async pick({ type_id, [name]: text }) {
    const path = await pickQualification(source, { text: String(text), value: type_id as number })
    return (
      path && {
        type_id: path.at(-1)?.value ?? '',
        [name]: path
          .map(({ text }) => text)
          .filter(Boolean)
          .join('_'),
      }
    )
  },
})

export const companyQualification = qualification('qualificationName', companyQualifications)
export const staffQualification = qualification('registerProfession', staffCertificates)

interface RegionField extends Omit<Field, 'pick'> {
  /** Of the picker. */
  title?: string
  /** A province that has cities is no answer by itself. */
  toCity?: boolean
  /** What a pick changes: without a city for a whole province, with nothing when it was taken back. */
  write: (province?: PathEntry, city?: PathEntry) => OwnRecordFields
}

const hasCities = async (province: PathEntry) => (await regions.load()).some(({ value, children }) => value === province.value && children)

/** A province, or one of its cities. */
export const region = ({ title = '选择地区', toCity, write, ...field }: RegionField): Field => ({
  ...field,
  async pick({ city_id, province_id }) {
    const value = (city_id || province_id) as number
    const path = await pickPath({ title, source: regions, value, anyLevel: true })
    if (!path) return
    const [province, city] = path
    if (!toCity || !province || city || !(await hasCities(province))) return write(province, city)
    toast(field.placeholder)
    return write()
  },
})

/** The address of a company, with its point on the map. */
export const businessAddress: Field = {
  name: 'company_address',
  label: '经营地址',
  placeholder: '请选择企业经营地址',
  missing: '请选择经营地址',
  shows: ({ company_address }) => String(company_address ?? ''),
  async pick({ lng, lat, company_province }) {
    const { city, district } = parseChineseAddress(String(company_province ?? ''))
    const place = await pickPlace({ lng: String(lng || ''), lat: String(lat || ''), city, district }, locateForPost)
    if (!place) return
    return { company_address: streetAddress(place), lng: place.lng, lat: place.lat }
  },
}
