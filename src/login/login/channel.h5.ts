/** A page in the browser was not installed. */
export const readInstallChannel = async () => {}
