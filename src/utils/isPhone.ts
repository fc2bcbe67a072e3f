/** A mobile number of the mainland. */
export const isPhone = (text: string) => /^1[3-9]\d{9}$/.test(text)
