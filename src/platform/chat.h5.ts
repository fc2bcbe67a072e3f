import { config } from '@/config'
import type { ChatClient } from './chatClient'

let client: Promise<ChatClient> | undefined

async function create() {
  if (config.CHAT_URL) {
    const { createLocalChat } = await import('./localChat')
    return createLocalChat(config.CHAT_URL)
  }
  const { createCloudChat } = await import('./cloudChat')
  return createCloudChat(config.IM_APP_ID)
}

export function chatClient(): Promise<ChatClient> {
  client ??= create().catch((error) => {
    client = undefined
    throw error
  })
  return client
}
