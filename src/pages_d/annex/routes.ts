import { pages, systemBar } from '../../navigation/routes'

const own = {
  'pages_d/annex/web_view/index': { url: '' },
  'pages_d/annex/offline_pay/index': {},
  'pages_d/annex/offline_result/index': { site_name: '' },
  'pages_d/annex/special/index': { id: 0 },
  'pages_d/annex/vip_agreement/index': {},
}

pages(own, { 'pages_d/annex/web_view/index': systemBar })

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
