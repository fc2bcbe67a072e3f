import TencentCloudChat from '@tencentcloud/chat'
import TIMUploadPlugin from 'tim-upload-plugin'
import type { ChatClient } from './chatClient'

const WARNINGS_AND_ERRORS_ONLY = 4

export function createCloudChat(appId: number): ChatClient {
  const client = TencentCloudChat.create({ SDKAppID: appId })
  client.setLogLevel(WARNINGS_AND_ERRORS_ONLY)
  client.registerPlugin({ 'tim-upload-plugin': TIMUploadPlugin })
  return client as unknown as ChatClient
}
