export const hasNetwork = async () => navigator.onLine
