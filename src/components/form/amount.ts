/** What of a typed text may stand as an amount: "0012.345元" → "12.34". `digits` stand before the point at the most. */
export function amountIn(typed: string, decimals = 2, digits = Infinity) {
  const [whole = '', ...rest] = typed.replace(/[^\d.]/g, '').split('.')
  const integer = whole.replace(/^0+(?=\d)/, '').slice(0, digits)
  if (!decimals || !rest.length) return integer
  return `${integer || '0'}.${rest.join('').slice(0, decimals)}`
}

/** The same for reading: "1234567.5" → "1,234,567.5". */
export const grouped = (amount: string) => amount.replace(/^\d+/, (digits) => digits.replace(/\B(?=(\d{3})+$)/g, ','))
