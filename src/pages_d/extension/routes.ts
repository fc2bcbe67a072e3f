import { pages } from '../../utils/routes'

const own = {
  'pages_d/extension/invite_friend/index': { type: '' },
}

pages(own)

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
