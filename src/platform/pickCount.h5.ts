/** Browsers let the user pick any number; what is over the limit would go without a word. */
export const pickCount = (room: number) => (room > 1 ? Infinity : 1)
