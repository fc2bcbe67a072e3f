import type { Block, SearchHeader } from '../../../src/mall/blocks'
import { categoryNamed } from '../goods/categories'

const list = '/pages_d/goods/goods_list/index'
const toCategory = (name: string) => `${list}?cate_id=${categoryNamed(name).id}`
const drawn = (kind: string) => `/images/mall/${kind}.svg`

const menus: [text: string, picture: string, link: string][] = [
  ['安全帽', 'helmet', toCategory('安全帽')],
  ['劳保手套', 'glove', toCategory('劳保手套')],
  ['反光衣', 'vest', toCategory('反光衣')],
  ['劳保鞋', 'boot', toCategory('劳保鞋')],
  ['电动工具', 'drill', toCategory('电动工具')],
  ['手动工具', 'hammer', toCategory('手动工具')],
  ['水泥砂浆', 'cement', toCategory('水泥砂浆')],
  ['钢材', 'rebar', toCategory('钢材')],
  ['管材管件', 'pipe', toCategory('管材管件')],
  ['油漆涂料', 'paint', toCategory('油漆涂料')],
  ['电工电料', 'cable', toCategory('电工电料')],
  ['脚手架', 'scaffold', toCategory('脚手架')],
  ['模板木方', 'board', toCategory('模板木方')],
  ['防水保温', 'roll', toCategory('防水保温')],
  ['五金紧固件与锁具', 'screw', toCategory('五金紧固件与锁具')],
  ['上门服务', 'service', toCategory('服务卡券')],
  ['积分商城', 'code', '/pages_d/activity/points_mall/index'],
  ['附近门店', 'card-green', '/pages_d/store/list/index'],
]

export const searchHeader: SearchHeader = {
  styleConfig: 0,
  styleTypeConfig: 1,
  logoConfig: '',
  titleConfig: '工地商城',
  fixConfig: 1,
  hotWords: ['冲击钻', '安全帽', '劳保鞋'].map((val) => ({ val })),
  tipConfig: { value: '搜索商品' },
}

/** The home as its operator has laid it out. */
export const homeBlocks: Block[] = [
  {
    name: 'menus',
    isShowConfig: true,
    menuStyleConfig: 0,
    columns: 5,
    rows: 2,
    list: menus.map(([text, picture, link]) => ({
      img: `/images/goods/${picture}.svg?view=plain`,
      info: [{ value: text }, { value: link }],
    })),
  },
  { name: 'signIn', styleConfig: { tabVal: 1 }, toneConfig: { tabVal: 0 } },
  { name: 'ranking', styleConfig: 0, titleTxtConfig: '商品排行', headerBtnText: '更多', count: 3 },
  { name: 'articleList', styleConfig: { tabVal: 1 }, checkboxList: { type: [0, 1] }, isLike: false, count: 2 },
  { name: 'newVip', styleConfig: { tabVal: 0 }, checkboxInfo: { type: [0, 1, 2] } },
  {
    name: 'swipers',
    list: [
      { image: drawn('safety'), link: toCategory('安全防护') },
      { image: drawn('tools'), link: toCategory('电动工具') },
      { image: drawn('paint'), link: toCategory('油漆涂料') },
    ],
  },
  {
    name: 'news',
    image: '',
    list: [
      { text: '满99元免配送费，水泥钢材当日送达', link: toCategory('水泥砂浆') },
      { text: '电动工具满200减30', link: `${list}?promotions_type=3&promotions_id=2` },
    ],
  },
  { name: 'seckill', title: '限时秒杀', count: 6, link: '' },
  { name: 'coupon', title: '领券中心', count: 5 },
  {
    name: 'pictureCube',
    style: 5,
    imgConfig: { val: 4 },
    picList: [
      { image: drawn('steel'), link: toCategory('钢材') },
      { image: drawn('cement'), link: toCategory('水泥砂浆') },
      { image: drawn('scaffold'), link: toCategory('脚手架') },
    ],
  },
  { name: 'combination', title: '拼团更省', count: 6, link: '' },
  { name: 'bargain', title: '邀工友砍价', count: 4, link: '' },
  { name: 'presale', title: '新品预售', count: 4, link: '' },
  { name: 'pointsMall', title: '积分兑换', count: 6, link: '/pages_d/activity/points_mall/index' },
  { name: 'storeList', title: '附近门店', count: 3 },
  { name: 'community', title: '工友晒单', count: 4 },
  { name: 'titles', title: '为您精选', subtitle: '工地常备，现货速发', link: list },
  {
    name: 'promotionList',
    count: 20,
    tabs: [
      { title: '精选', subtitle: '猜你喜欢' },
      { title: '劳保', subtitle: '满99减10', promotions_id: 1 },
      { title: '工具', subtitle: '满200减30', promotions_id: 2 },
      { title: '涂料', subtitle: '满500减40', promotions_id: 3 },
    ],
  },
]

/** A page of its own for the hot weeks, with the kinds of blocks that the home leaves out. */
export const summerBlocks: Block[] = [
  {
    name: 'swiperBg',
    list: [
      { image: drawn('safety'), link: toCategory('安全防护'), colour: '#d7e7ff' },
      { image: drawn('tools'), link: toCategory('电动工具'), colour: '#ffe9d2' },
    ],
  },
  { name: 'userInfor', logoConfig: { url: '' }, styleConfig: { tabVal: 0 }, checkType: [0, 1, 2, 3, 4, 5] },
  { name: 'titles', title: '高温施工必备', subtitle: '透气、防晒、反光', link: toCategory('安全防护') },
  {
    name: 'goodList',
    title: '清凉劳保',
    count: 6,
    columns: 2,
    cate_id: categoryNamed('安全防护').id,
    sort: 'sales',
    link: toCategory('安全防护'),
  },
  { name: 'guide', height: 1, colour: '#e5e6eb', style: 'dashed' },
  {
    name: 'hotspot',
    image: drawn('summer'),
    areas: [
      { left: 0, top: 0, width: 50, height: 100, link: toCategory('反光衣') },
      { left: 50, top: 0, width: 50, height: 100, link: toCategory('劳保手套') },
    ],
  },
  { name: 'blankPage', height: 12, colour: '' },
  {
    name: 'follow',
    image: '/images/wechat/images/logo.png',
    title: 'Velmora网',
    text: '关注公众号，优惠早知道',
    qrcode: '/images/wechat/images/official-qr.png',
  },
  { name: 'customerService', image: '/images/badge/headset.svg' },
]

const pictures = ['safety', 'steel', 'cement', 'scaffold', 'tools', 'paint'].map((kind) => ({
  image: drawn(kind),
  link: toCategory('钢材'),
}))
const icons = (count: number) =>
  menus.slice(0, count).map(([text, picture, link]) => ({
    img: `/images/goods/${picture}.svg?view=plain`,
    info: [{ value: text }, { value: link }] as [{ value: string }, { value: string }],
  }))

/** Blocks that have several looks, in those that the home doesn't choose. */
export const otherLooks: Block[] = [
  { name: 'menus', isShowConfig: false, menuStyleConfig: 1, columns: 5, rows: 1, list: icons(5) },
  { name: 'menus', isShowConfig: false, menuStyleConfig: 2, columns: 4, rows: 1, list: icons(8) },
  { name: 'signIn', styleConfig: { tabVal: 0 }, toneConfig: { tabVal: 1 } },
  { name: 'ranking', styleConfig: 1, titleTxtConfig: '热门榜单', headerBtnText: '更多', count: 3 },
  { name: 'newVip', styleConfig: { tabVal: 1 }, checkboxInfo: { type: [0, 1, 2] } },
  { name: 'userInfor', logoConfig: { url: '' }, styleConfig: { tabVal: 1 }, checkType: [1, 2, 3] },
  { name: 'articleList', styleConfig: { tabVal: 0 }, checkboxList: { type: [0, 1] }, isLike: true, count: 1 },
  { name: 'articleList', styleConfig: { tabVal: 2 }, checkboxList: { type: [1] }, isLike: true, count: 2 },
  ...Array.from({ length: 11 }, (_, style): Block => ({
    name: 'pictureCube',
    style,
    imgConfig: { val: 4 },
    picList: pictures.slice(0, [2, 4, 3, 3, 3, 3, 3, 4, 5, 4, 1][style]),
  })),
  {
    name: 'pictureCube',
    style: 11,
    imgConfig: { val: 2 },
    picList: pictures,
    picStyle: {
      docPicList: [
        { img: drawn('safety'), link: toCategory('安全帽'), doc: { startX: 0, startY: 0, w: 250, h: 120 } },
        { img: drawn('tools'), link: toCategory('电动工具'), doc: { startX: 250, startY: 0, w: 125, h: 180 } },
        { img: drawn('paint'), link: toCategory('油漆涂料'), doc: { startX: 0, startY: 120, w: 250, h: 60 } },
      ],
    },
  },
]
