/** Thousands apart, all else as it was typed: "1234567.5" → "1,234,567.5". */
export const grouped = (amount: string) => amount.replace(/^-?\d+/, (digits) => digits.replace(/\B(?=(\d{3})+$)/g, ','))

/** Yuan with thousands separators, whole or to the cent: 21460000 → "21,460,000", 9.9 → "9.90". What is no number stays as it is. */
export function formatMoney(amount: number | string | undefined | null): string {
  const text = String(amount ?? '').trim()
  if (!text || !Number.isFinite(Number(text))) return text
  return grouped(text.includes('.') ? Number(text).toFixed(2) : text)
}

/** The same where an amount always stands: "--" for one that didn't come. */
export const knownAmount = (amount: number | string | undefined | null) => formatMoney(amount) || '--'

/** What somebody has earned: "0.00" for nothing, "--" for what didn't come. */
export const earnedAmount = (amount: number | string | undefined | null) => (String(amount) === '0' ? '0.00' : knownAmount(amount))

/** "3天", or nothing for no value. */
export function withUnit(value: number | string | undefined | null, unit: string) {
  const text = String(value ?? '')
  return text && text + unit
}

/** "1,200元", or nothing for no amount. */
export const yuan = (amount: number | string | undefined | null) => withUnit(formatMoney(amount), '元')

/** Yuan in whole cents: sums of prices stay exact. */
export const centsOf = (amount: number | string | undefined | null) => Math.round((Number(amount) || 0) * 100)

/** Cents as yuan: 830 → "8.30". */
export const yuanOf = (cents: number) => (cents / 100).toFixed(2)
