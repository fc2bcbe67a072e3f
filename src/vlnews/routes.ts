import { pages } from '../navigation/routes'

const own = {
  'vlnews/index': {},
  'vlnews/newsDetail/index': { id: '' },
}

pages(own)

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
}
