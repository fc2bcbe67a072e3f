import { get, post } from '../endpoint'

export const cards = {
  cardOrderBenefits: get('card/benefits'),
  getCardList: get('card/list'),
  getCardDetail: get('card/detail'),
  delCard: post('card/delete'),
}
