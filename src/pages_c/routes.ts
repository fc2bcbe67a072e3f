import { pages } from '../utils/routes'

const own = {
  'pages_c/goods_details/index': { id: 0 },
}

pages(own)

type Own = typeof own

declare module '../utils/routes' {
  interface Routes extends Own {}
}
