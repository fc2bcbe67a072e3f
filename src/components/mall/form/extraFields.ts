import type { Check } from '@/composables/forms/useSubmit'
import type { ExtraField } from '@/mall/endpoints/orders'
import { isEmail } from '@/utils/isEmail'
import { isPhone } from '@/utils/isPhone'
import { isIdNumber } from '../../identity/idNumber'

/** A field that has no name is none. */
const named = (fields: ExtraField[] | null | undefined) => (fields ?? []).filter(({ info }) => info)

/** The fields as the mall defines them, with what was saved of the same names. */
export const withSaved = (fields: ExtraField[] | null | undefined, saved?: Partial<ExtraField>[] | null): ExtraField[] =>
  named(fields).map((field) => {
    const { value, province = '', city = '', district = '' } = saved?.find(({ info }) => info === field.info) ?? {}
    const filled = { ...field, value: value ?? (field.format === 'radio' ? '0' : '') }
    return field.format === 'address' ? { ...filled, province, city, district } : filled
  })

/** What was entered, to be read. Of a choice the place is kept. */
export const factsOfFields = (fields: ExtraField[] | null | undefined) =>
  named(fields).map(({ info, format, singlearr, value }) => ({
    label: info,
    value: (format === 'radio' && singlearr?.[parseInt(value)]) || value,
  }))

/** What is wrong with a field, if anything. */
function faultOf({ format, tip, value }: ExtraField) {
  const text = String(value ?? '').trim()
  switch (format) {
    case 'radio':
      return ''
    case 'num':
      return Number(text) > 0 ? '' : tip
    case 'mail':
      return !text ? tip : isEmail(text) ? '' : '请填写正确的邮箱'
    case 'phone':
      return isPhone(text) ? '' : tip
    case 'id':
      return !text ? tip : isIdNumber(text) ? '' : '请填写正确的身份证号码'
    default:
      return text ? '' : tip
  }
}

/** For `useSubmit`: a field that may stay empty counts once something stands in it. */
export const checksOf = (fields: ExtraField[]): Check[] =>
  fields
    .filter(({ required, value }) => required || String(value ?? '').trim())
    .map((field) => [faultOf(field), faultOf(field) || field.tip])
