import { pages } from '../../navigation/routes'

const own = {
  'pages_d/activity/points_mall/index': {},
  'pages_d/activity/goods_bargain_details/index': {
    id: 0,
    /** Whose bargain it is; the viewer's own without one. */
    spid: 0,
  },
  'pages_d/activity/goods_details/index': {
    /** 1 seckill, 3 group buy, 4 for points, 6 presale. */
    type: 0,
    /** Of the activity, of a presale the goods'. */
    id: 0,
    /** The slot of a seckill. */
    time_id: 0,
    status: 0,
    /** A group that buys together, in place of `id`. */
    pink_id: 0,
  },
}

pages(own)

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
