/** The app hands a page its query as it was written; text that was never encoded stays as it is. */
export function readQueryText(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

export const readOutsideAddresses = () => {}
