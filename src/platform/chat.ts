import type { ChatClient } from './chatClient'
import { createChat } from './createChat'

let client: ChatClient | undefined

/** The one chat client of the run. */
export const chatClient = async () => (client ??= createChat())
