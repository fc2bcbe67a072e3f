import { chat, chatUploads } from 'virtual:later'
import { config } from '@/config'
import { fullAddress } from './address'
import type { ChatClient } from './chatClient'

const WARNINGS_AND_ERRORS_ONLY = 4

export function createChat(): ChatClient {
  const proxyServer = config.CHAT_URL && fullAddress(config.CHAT_URL).replace(/^http/, 'ws')
  const client = chat().create({ SDKAppID: config.IM_APP_ID, proxyServer })
  client.setLogLevel(WARNINGS_AND_ERRORS_ONLY)
  client.registerPlugin({ 'tim-upload-plugin': chatUploads() })
  return client as unknown as ChatClient
}
