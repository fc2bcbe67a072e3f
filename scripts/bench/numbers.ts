export function median(numbers: number[]) {
  if (!numbers.length) throw new Error('Nothing was measured')
  return [...numbers].sort((a, b) => a - b)[numbers.length >> 1]!
}

export const ratio = (part: number, whole: number) => (part / whole).toFixed(2)
