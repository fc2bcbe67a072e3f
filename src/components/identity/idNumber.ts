/** What of a typed text may stand as an ID number: digits, and an X at the very end. */
export const idNumberIn = (typed: string) =>
  typed
    .toUpperCase()
    .replace(/[^\dX]/g, '')
    .replace(/X(?=.)/g, '')
    .slice(0, 18)

export const isIdNumber = (text: string) => /^(\d{15}|\d{17}[\dX])$/.test(text)
