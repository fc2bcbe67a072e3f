import { get, openGet, post } from '../endpoint'

export const activities = {
  getBargainDetail: openGet('activity/bargain/detail'),
  postBargainHelpCount: get('activity/bargain/progress'),
  postBargainHelpList: get('activity/bargain/helpers'),
  postBargainStartUser: get('activity/bargain/starter'),
  postBargainStart: post('activity/bargain/start'),
  postBargainHelp: post('activity/bargain/cut'),
  postBargainHelpPrice: get('activity/bargain/last_cut'),
  postBargainShare: post('activity/bargain/shared'),
  getBargainPosterData: get('activity/bargain/poster'),
  getActivityList: openGet('activity/goods/list'),
  getActivityDetail: openGet('activity/goods/detail'),
  getGroupBuy: openGet('activity/group/detail'),
  getPointsMall: openGet('activity/points/home'),
  getPointsGoods: openGet('activity/points/goods'),
  getSignIn: openGet('activity/sign_in/week'),
  postSignIn: post('activity/sign_in/today'),
  getLottery: get('activity/lottery/board'),
  postLotteryDraw: post('activity/lottery/draw'),
  postLotteryClaim: post('activity/lottery/claim'),
}
