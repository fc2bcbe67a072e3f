import { openGet, post } from '../endpoint'

export const articles = {
  getArticleCategory: openGet('article/category'),
  getArticleBanner: openGet('article/banner'),
  getArticleList: openGet('article/list'),
  getArticleDetail: openGet('article/detail'),
  articleLike: post('article/like'),
}
