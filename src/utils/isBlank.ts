/** Nothing, or spaces alone. */
export const isBlank = (value: unknown) => !value || !String(value).trim()
