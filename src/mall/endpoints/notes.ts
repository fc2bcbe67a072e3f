import { get, openGet, post } from '../endpoint'

export const notes = {
  communityLikeApi: post('note/like'),
  communityMessageApi: get('note/messages'),
  communityConfigApi: openGet('note/settings'),
  communityTopicApi: openGet('note/topics'),
  communityListApi: openGet('note/list'),
  communityInfoApi: openGet('note/detail'),
  communitySaveApi: post('note/save'),
  communityDelApi: post('note/delete'),
  communityShareApi: post('note/share'),
  communityCommentApi: openGet('note/comments'),
  communityCommentSaveApi: post('note/comment_add'),
  communityCommentLikeApi: post('note/comment_like'),
  communityCommentDelApi: post('note/comment_delete'),
  communityUserApi: openGet('author/detail'),
  communityUserListApi: get('author/list'),
  communityRecommendApi: openGet('author/recommended'),
  communityFollowApi: post('author/follow'),
  communityDescApi: post('author/introduction'),
  getCommunityProducts: get('note/goods'),
}
