import { pages } from '../navigation/routes'

const own = {
  'login/register/register': {},
  'login/agreement/agreement': { type: 0, typevalue: '' },
  'login/forget/forget': {},
  'login/login/login': {
    /** Where the page that asked for the login wants to go on. */
    pageTo: '',
  },
}

pages(own)

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
}
