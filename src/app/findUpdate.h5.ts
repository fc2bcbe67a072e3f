/** A page from the server is always the newest. */
export const findUpdate = async () => undefined
