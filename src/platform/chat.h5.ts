import type { ChatClient } from './chatClient'

let client: Promise<ChatClient> | undefined

/** Its script is fetched when it is first needed, and again if that fails. */
export function chatClient(): Promise<ChatClient> {
  client ??= import('./createChat')
    .then(({ createChat }) => createChat())
    .catch((error) => {
      client = undefined
      throw error
    })
  return client
}
