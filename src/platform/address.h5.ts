/** Settings may say just the path on the host that the page came from. */
export const fullAddress = (address: string) => new URL(address, location.href).href
