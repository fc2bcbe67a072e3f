import { pages } from '../../utils/routes'

const own = {
  'pages_d/admin/user/index': {},
  'pages_d/admin/order_cancellation/index': {
    /** Who writes off: 1 the mall's administrator, 2 a driver, 4 a store's staff; 3 looks the code up at once. */
    auth: 1,
    code: '',
  },
  'pages_d/admin/distribution/scanning/index': { auth: 1, code: '' },
  'pages_d/admin/distribution/scanning/detail/index': {
    auth: 1,
    id: 0,
    code: '',
    /** How many orders the code has matched. */
    let: 1,
  },
  'pages_d/admin/work/index': {},
  'pages_d/admin/work/store': {},
  'pages_d/admin/spread/index': {},
}

pages(own)

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
