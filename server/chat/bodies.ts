/** What a message says, as it travels. */
export type MessageBody = { MsgType: string; MsgContent: Record<string, unknown> }[]

/** What has happened in a group, and by whom. */
export interface GroupEvent {
  OpType: number
  Operator_Account: string
  [detail: string]: unknown
}

export interface Mention {
  GroupAtAllFlag: 0 | 1
  GroupAt_Account?: string
}

export const textBody = (Text: string): MessageBody => [{ MsgType: 'TIMTextElem', MsgContent: { Text } }]

/** In full, large and small. */
export function pictureBody(URL: string, Width: number, Height: number): MessageBody {
  const ImageInfoArray = [1, 2, 3].map((Type) => ({ Type, URL, Width, Height, Size: 90_000 }))
  return [{ MsgType: 'TIMImageElem', MsgContent: { UUID: URL, ImageFormat: 3, ImageInfoArray } }]
}

export const voiceBody = (Url: string, Second: number): MessageBody => [
  { MsgType: 'TIMSoundElem', MsgContent: { UUID: Url, Url, Second, Size: Second * 8000, Download_Flag: 2 } },
]
