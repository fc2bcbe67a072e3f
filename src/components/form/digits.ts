/** The number in a text: "+86 138-0000-0001" → "13800000001". */
export function digitsIn(text: string, most: number) {
  const digits = text.replace(/\D/g, '')
  return digits.replace(/^(00)?86(?=1\d{10}$)/, '').slice(0, most)
}
