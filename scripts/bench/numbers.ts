export const median = (numbers: number[]) => [...numbers].sort((a, b) => a - b)[numbers.length >> 1]!

export const ratio = (part: number, whole: number) => (part / whole).toFixed(2)
