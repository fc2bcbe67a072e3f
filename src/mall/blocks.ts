/** A page of the app with its query, or an https address; "" opens nothing. */
type Link = string

interface LinkedPicture {
  image: string
  link: Link
}

/** The first of its looks, or another one. */
interface Look {
  styleConfig: { tabVal: number }
}

/** A list of goods under a title; `link` opens more of them. */
interface GoodsStrip {
  title: string
  count: number
  link: Link
}

/** The settings of each kind of block; `name` tells the kind. */
interface BlockSettings {
  /** In pages of `columns` × `rows` with dots below if `isShowConfig` says so. `menuStyleConfig` 0 picture and text, 1 picture, 2 text. */
  menus: {
    isShowConfig: boolean
    menuStyleConfig: 0 | 1 | 2
    columns: number
    rows: number
    /** `info` holds the text and the link. */
    list: { img: string; info: [text: { value: string }, link: { value: Link }] }[]
  }
  /** `tabVal` 0 large, 1 rows, 2 two in a row; `type` holds 0 for the time, 1 for the views. */
  articleList: Look & { checkboxList: { type: number[] }; isLike: boolean; count: number }
  /** `tabVal` 0 the week, 1 the reward. */
  signIn: Look & { toneConfig: { tabVal: number } }
  /** 0 cards, 1 pictures. The picture `titleImg` stands in place of the title. */
  ranking: { styleConfig: number; titleTxtConfig: string; titleImg?: string; headerBtnText: string; count: number }
  /** `style` is one of twelve arrangements; the last one lays `docPicList` out freely, on a width of 375. */
  pictureCube: {
    style: number
    picList: (LinkedPicture & { objectFit?: string })[]
    imgConfig: { val: number }
    picStyle?: { docPicList: { img: string; link: Link; doc: { startX: number; startY: number; w: number; h: number } }[] }
  }
  /** `type` holds 0 for points, 1 for coupons, 2 for goods. */
  newVip: Look & { checkboxInfo: { type: number[] } }
  /** 0 coupons, 1 points, 2 the balance, 3 the member's code, 4 collections, 5 the history. */
  userInfor: Look & { logoConfig: { url: string }; checkType: number[] }

  swipers: { list: LinkedPicture[] }
  /** A swiper on a ground that follows its pictures. */
  swiperBg: { list: (LinkedPicture & { colour: string })[] }
  titles: { title: string; subtitle: string; link: Link }
  news: { image: string; list: { text: string; link: Link }[] }
  /** A line across, and empty room; heights in px. */
  guide: { height: number; colour: string; style: 'solid' | 'dashed' | 'dotted' }
  blankPage: { height: number; colour: string }
  /** Places of a picture that open something, in per cent of its size. */
  hotspot: { image: string; areas: { left: number; top: number; width: number; height: number; link: Link }[] }
  follow: { image: string; title: string; text: string; qrcode: string }
  customerService: { image: string }

  coupon: { title: string; count: number }
  storeList: { title: string; count: number }
  community: { title: string; count: number }
  seckill: GoodsStrip
  bargain: GoodsStrip
  combination: GoodsStrip
  presale: GoodsStrip
  pointsMall: GoodsStrip
  /** Goods that a search finds, in one or two columns. */
  goodList: GoodsStrip & { columns: 1 | 2; cate_id: number; sort: 'sales' | 'price' | '-price' | '' }
  /** Goods by tabs: those of a promotion, or of a category. */
  promotionList: { count: number; tabs: { title: string; subtitle: string; promotions_id?: number; cate_id?: number }[] }
}

export type BlockName = keyof BlockSettings

/** One part of a page that the shop's operator has laid out, and may have hidden. */
export type Block<Name extends BlockName = BlockName> = { [Each in Name]: { name: Each; isHide?: boolean } & BlockSettings[Each] }[Name]

/** The header with the search. */
export interface SearchHeader {
  /** 0 with a search box, 1 the title alone, 2 the place alone. */
  styleConfig: 0 | 1 | 2
  /** In front of the search box: 0 the title, 1 the place, 2 the logo. */
  styleTypeConfig: 0 | 1 | 2
  logoConfig: string
  titleConfig: string
  /** The place is 1 an address, 0 a store. */
  fixConfig: 0 | 1
  hotWords: { val: string }[]
  tipConfig: { value: string }
}

/** The categories as tabs; with a `tabVal` they scroll away with the page. */
export interface CategoryTabs {
  stickyConfig: { tabVal?: number }
  list: { title: string; cate_id: number }[]
}

/** Search and categories in one, on a ground of the shop's colour. */
export interface CombinedHeader extends SearchHeader {
  list: CategoryTabs['list']
}
