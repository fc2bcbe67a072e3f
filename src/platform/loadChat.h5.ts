/** Its script is fetched when it is first needed, and again if that fails. */
export const loadChat = async () => (await import('./createChat')).createChat()
