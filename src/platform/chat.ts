import { config } from '@/config'
import type { ChatClient } from './chatClient'
import { createCloudChat } from './cloudChat'

let client: ChatClient | undefined

/** The one chat client of the run. */
export async function chatClient(): Promise<ChatClient> {
  return (client ??= createCloudChat(config.IM_APP_ID))
}
