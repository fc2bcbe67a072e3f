import { get, openGet, post } from '../endpoint'

export const reviews = {
  getReplyProduct: get('order/review/goods'),
  postReply: post('order/review/submit'),
  getReplyConfig: openGet('review/counts'),
  getReplyList: openGet('review/list'),
  getReplyInfo: openGet('review/detail'),
  getReplyComment: openGet('review/replies'),
  replyComment: post('review/reply_add'),
  getReplyPraise: post('review/like'),
  getUnReplyPraise: post('review/unlike'),
  postReplyPraise: post('review/reply_like'),
  postUnReplyPraise: post('review/reply_unlike'),
}
