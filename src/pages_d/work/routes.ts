import { pages } from '../../navigation/routes'

const own = {
  'pages_d/work/userInfo/index': {},
  'pages_d/work/orderList/index': {},
  'pages_d/work/orderDetail/index': {},
  'pages_d/work/record/index': {},
  'pages_d/work/groupInfo/index': {},
}

pages(own)

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
