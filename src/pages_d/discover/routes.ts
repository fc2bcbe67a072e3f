import { holdsBack, pages, whiteClock } from '../../navigation/routes'

/** An author: the id, and the kind (2 a buyer). */
const author = { id: 0, is_store: 0 }

const own = {
  'pages_d/discover/discoverUser/index': author,
  'pages_d/discover/discoverDesc/index': {},
  'pages_d/discover/discoverCreate/index': { id: 0 },
  'pages_d/discover/discoverDetails/index': { id: 0 },
  'pages_d/discover/discoverFollow/index': {
    ...author,
    /** 0 friends, 1 followed, 2 fans. */
    type: 0,
  },
  'pages_d/discover/discoverSearch/index': {
    /** Opens the notes of a topic. */
    topic_id: 0,
  },
  'pages_d/discover/discoverVideo/app': { id: 0 },
  'pages_d/discover/discoverMessage/index': {},
  'pages_d/discover/discoverIndex/index': {},
}

pages(own, {
  'pages_d/discover/discoverCreate/index': holdsBack,
  'pages_d/discover/discoverDesc/index': holdsBack,
  'pages_d/discover/discoverUser/index': whiteClock,
  'pages_d/discover/discoverVideo/app': whiteClock,
})

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
