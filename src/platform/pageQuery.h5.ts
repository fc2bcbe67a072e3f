/** The browser build hands a page its query decoded. */
export const readQueryText = (text: string) => text
