import type { Check } from '@/composables/forms/useSubmit'
import { isBlank } from '@/utils/isBlank'
import { timeOf, type Time } from '@/utils/time'

/** Someone before the court. */
export interface Party {
  /** 1 a company, 2 a person. */
  type: 1 | 2
  name: string
  /** Organisation code or ID card number. */
  id: string
}

export const newParty = (): Party => ({ type: 1, name: '', id: '' })

export const partyWords = {
  1: { name: '公司名称', id: '组织机构代码' },
  2: { name: '姓名', id: '身份证号' },
} as const

/** How a kind of field goes between the server and the form; what is left out stays as it is. */
interface FieldKind {
  /** What the server has, as the cell takes it. */
  read?: (stored: unknown) => unknown
  write?: (value: unknown, suffix?: string) => unknown
  /** What of the input may stand. */
  tidy?: (typed: string) => string
  isEmpty?: (value: unknown) => boolean
  /** In place of the test for an empty value. */
  checks?: (value: unknown, label: string, missing: string) => Check[]
}

/** "1,000万美元" → 1000 and "万美元". */
export function measureIn(stored: unknown) {
  const [, number = '', unit = ''] = /(\d[\d,.]*)(.*)/.exec(String(stored ?? '')) ?? []
  return { number: number.replace(/,/g, ''), unit }
}

function withSuffix(value: unknown, suffix = '') {
  const { number, unit } = measureIn(value)
  return number && !unit ? `${number}${suffix}` : (value ?? '')
}

const measure: FieldKind = { write: withSuffix, isEmpty: (value) => !Number(measureIn(value).number) }

const upload: FieldKind = {
  read: (address) => (address ? [address] : []),
  write: (files) => (files as string[] | undefined) && ((files as string[])[0] ?? ''),
  isEmpty: (files) => !(files as string[] | undefined)?.length,
}

const partyIn = (party: Partial<Party>): Party => ({ ...newParty(), ...party, type: Number(party.type) === 2 ? 2 : 1 })

/** They are sent as JSON text, and may come back as such, with every quote written as "&quot;". */
function partiesIn(stored: unknown) {
  try {
    const text = String(stored)
    const parties: unknown = Array.isArray(stored) ? stored : JSON.parse(text.includes('"') ? text : text.replace(/&quot;/g, '"'))
    if (Array.isArray(parties)) return parties.map(partyIn)
  } catch {
    // No list at all.
  }
  return [newParty()]
}

function partyChecks(value: unknown, label: string, missing: string): Check[] {
  const parties = value as Party[]
  return [
    [!parties.length, missing],
    ...parties.flatMap(({ type, name, id }, index): Check[] => [
      [isBlank(name), `${label}${index + 1}的${partyWords[type].name}不能为空`],
      [isBlank(id), `${label}${index + 1}的${partyWords[type].id}不能为空`],
    ]),
  ]
}

export const fieldKinds = {
  text: {},
  /** Several lines. */
  long: {},
  /** Letters and digits. */
  code: { tidy: (typed) => typed.replace(/[^A-Za-z0-9]/g, '') },
  date: {},
  /** A date that the server holds as the seconds of its midnight. */
  day: {
    read: (seconds) => timeOf(seconds as Time)?.format('YYYY-MM-DD') ?? '',
    write: (date) => Date.parse(String(date)) / 1000,
  },
  year: { read: (year) => String(year || ''), write: Number },
  choice: {},
  /** One of two or three, all in sight. */
  chips: {},
  /** A sum, which may be 0. */
  money: { isEmpty: (value) => !measureIn(value).number },
  /** A number with its unit; 0 counts as nothing. */
  measure,
  percent: { ...measure, tidy: (typed) => (Number.parseFloat(typed) > 100 ? '100%' : typed) },
  picture: upload,
  file: upload,
  parties: {
    read: partiesIn,
    write: (parties) => JSON.stringify(parties),
    checks: partyChecks,
  },
} satisfies Record<string, FieldKind>

export type FieldKindName = keyof typeof fieldKinds

export const fieldKind = (name: FieldKindName = 'text'): FieldKind => fieldKinds[name]
