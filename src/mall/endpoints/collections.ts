import { get, post } from '../endpoint'

export const collections = {
  getCollectUserList: get('user/collection/list'),
  collectDel: post('user/collection/delete'),
  collectAdd: post('user/collection/add'),
  getVisitList: get('user/history/list'),
  visitDel: post('user/history/delete'),
}
