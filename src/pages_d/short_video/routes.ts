import { pages, seeThrough, stands, whiteClock } from '../../navigation/routes'

const own = {
  'pages_d/short_video/appSwiper/index': {
    /** Of the video to begin with. */
    id: 0,
    /** Who shared the link to it, as the mall counts members. */
    spid: '',
  },
  'pages_d/short_video/sheet/index': {
    /** Of the video below it. */
    id: 0,
    of: 'comments' as 'comments' | 'goods',
  },
}

interface OwnData {
  'pages_d/short_video/sheet/index': {
    counted: (comments: number) => void
    /** Hears when the video below comes into sight, and goes out of it. */
    seen: (isSeen: boolean) => void
  }
}

pages(own, {
  'pages_d/short_video/appSwiper/index': { ...whiteClock, ...stands },
  'pages_d/short_video/sheet/index': { ...whiteClock, ...seeThrough },
})

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
  interface PageData extends OwnData {}
}
