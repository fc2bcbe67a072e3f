import { pages, whiteClock } from '../../navigation/routes'

const own = {
  'pages_d/columnGoods/rank/index': {
    /** 1 the most sold, 2 the best reviewed, 3 the most collected. */
    type: 1,
  },
}

pages(own, { 'pages_d/columnGoods/rank/index': whiteClock })

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
