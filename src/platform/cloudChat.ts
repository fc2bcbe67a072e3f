import { chat, chatUploads } from 'virtual:later'
import type { ChatClient } from './chatClient'

const WARNINGS_AND_ERRORS_ONLY = 4

export function createCloudChat(appId: number): ChatClient {
  const client = chat().create({ SDKAppID: appId })
  client.setLogLevel(WARNINGS_AND_ERRORS_ONLY)
  client.registerPlugin({ 'tim-upload-plugin': chatUploads() })
  return client as unknown as ChatClient
}
