import { pages } from '../../utils/routes'

const own = {
  'pages_d/annex/offline_pay/index': {},
  'pages_d/annex/offline_result/index': { site_name: '' },
}

pages(own)

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
