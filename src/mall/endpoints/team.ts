import { get } from '../endpoint'

export const team = {
  getRankList: get('user/ranking/promoters'),
  getBrokerageRank: get('user/ranking/commissions'),
  agentUserList: get('user/team/list'),
  agentInfo: get('user/team/summary'),
  getTeamOrders: get('user/team/orders'),
}
