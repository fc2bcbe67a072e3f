import { pages } from '../../utils/routes'

const own = {
  'pages_d/admin/user/index': {},
}

pages(own)

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
