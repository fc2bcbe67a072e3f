/** In the app every setting is a full address. */
export const fullAddress = (address: string) => address
