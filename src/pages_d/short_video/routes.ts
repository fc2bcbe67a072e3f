import { pages, whiteClock } from '../../utils/routes'

const own = {
  'pages_d/short_video/appSwiper/index': {
    /** Of the video to begin with. */
    id: 0,
    /** Who shared the link to it, as the mall counts members. */
    spid: '',
  },
}

pages(own, { 'pages_d/short_video/appSwiper/index': whiteClock })

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
