import { pages } from '../../navigation/routes'

const own = {
  'pages_d/store/list/index': {
    /** Set: a store is chosen, and `isCollage` says for whom. */
    type: '',
    storeId: 0,
    isCollage: 0,
    product_id: 0,
    is_select: 0,
    card_product_id: 0,
  },
  'pages_d/store/mapnvue/index': { province: 0, city: 0, area: 0 },
  'pages_d/store/home/index': { id: 0, mapFrom: 0 },
  'pages_d/store/info/index': { id: 0 },
  'pages_d/store/service/index': {},
}

pages(own)

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
