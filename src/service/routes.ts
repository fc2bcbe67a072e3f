import { pages } from '../navigation/routes'

const own = {
  'service/index/index': {},
  'service/info/info': { id: 0 },
  'service/onebyone/index': {},
}

pages(own)

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
}
