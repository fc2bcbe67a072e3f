/** The texts are what the server stores. */
export const companySizes = ['0-20人', '20-99人', '100-499人', '500-999人', '1000-9999人', '10000人以上']
