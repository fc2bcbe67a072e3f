import { addsUp } from '@/api/endpoint'
import type { Id, WrittenTime } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'

export interface ServiceMessage {
  id: number
  /** Of the buyer, else of the service. */
  is_self: number
  avatar: string
  nickname: string
  /** 1 a text, 2 the address of a picture. */
  type: number
  content: string
  add_time: WrittenTime
}

/** Customer service; `order_id` tells what the talk is about. */
export const service = {
  serviceFeedBack: get<object, { feedback: string } | null>('service/notice'),
  feedBackPost: addsUp(post<{ rela_name: string; phone: string; content: string }, Nothing>('service/feedback'), '留言提交'),
  /** The messages after that one, the oldest first. */
  getServiceMessages: get<{ order_id: string; after?: Id }, ServiceMessage[]>('service/messages'),
  postServiceMessage: addsUp(post<{ order_id: string; type: number; content: string }, ServiceMessage>('service/message_add'), '消息发送', {
    of: 'order_id',
  }),
}
