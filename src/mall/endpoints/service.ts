import { get, post } from '../endpoint'

export const service = {
  serviceFeedBack: get('service/notice'),
  feedBackPost: post('service/feedback'),
  getServiceMessages: get('service/messages'),
  postServiceMessage: post('service/message_add'),
}
