/** The system keeps what its web views store apart from the app. */
export const wallsOf = (_address: string, _isTrusted: boolean) => ({})
