import { pages } from '../utils/routes'

const own = {
  'vlnews/index': {},
  'vlnews/newsDetail/index': { id: '' },
}

pages(own)

type Own = typeof own

declare module '../utils/routes' {
  interface Routes extends Own {}
}
