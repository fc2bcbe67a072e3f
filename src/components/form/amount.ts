const WIDE = 0xfee0

/** Digits and points as Chinese keyboards write them, and the separators that the field itself has set. */
const plain = (typed: string) =>
  typed
    .replace(/[０-９．]/g, (sign) => String.fromCharCode(sign.charCodeAt(0) - WIDE))
    .replace('。', '.')
    .replace(/^[¥￥]|[,\s]/g, '')

/**
 * The amount that a typed text spells: "００12。345" → "12.34"; nothing for a text that is no number. `digits` stand before
 * the point at the most. A point alone has begun one.
 */
export function amountIn(typed: string, decimals = 2, digits = Infinity) {
  const [isNumber, whole = '', point, rest = ''] = /^(\d*)(\.?)(\d*)$/.exec(plain(typed)) ?? []
  if (isNumber === undefined || (point && !decimals)) return
  const integer = whole.replace(/^0+(?=\d)/, '').slice(0, digits)
  if (!point) return integer
  return integer || rest ? `${integer || '0'}.${rest.slice(0, decimals)}` : point
}
