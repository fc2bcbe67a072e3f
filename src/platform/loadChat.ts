import { createChat } from './createChat'

export const loadChat = async () => createChat()
