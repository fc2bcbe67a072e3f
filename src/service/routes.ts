import { pages } from '../utils/routes'

const own = {
  'service/index/index': {},
  'service/info/info': { id: 0 },
  'service/onebyone/index': {},
}

pages(own)

type Own = typeof own

declare module '../utils/routes' {
  interface Routes extends Own {}
}
