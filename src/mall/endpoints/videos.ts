import { openGet, post } from '../endpoint'

export const videos = {
  videoList: openGet('video/feed'),
  videoInfo: openGet('video/recommendation'),
  videoProduct: openGet('video/goods'),
  markeVideo: post('video/mark'),
  getVideoComments: openGet('video/comments'),
  postVideoComment: post('video/comment_add'),
  postVideoCommentLike: post('video/comment_like'),
}
