import type { Component } from 'vue'
import type { Block, BlockName } from '@/mall/blocks'
import ActivityBlock from './ActivityBlock.vue'
import ArticleBlock from './ArticleBlock.vue'
import BannerBlock from './BannerBlock.vue'
import BuyerBlock from './BuyerBlock.vue'
import CouponBlock from './CouponBlock.vue'
import FollowBlock from './FollowBlock.vue'
import GoodsBlock from './GoodsBlock.vue'
import HotspotBlock from './HotspotBlock.vue'
import MenusBlock from './MenusBlock.vue'
import NewsBlock from './NewsBlock.vue'
import NewVipBlock from './NewVipBlock.vue'
import NotesBlock from './NotesBlock.vue'
import PictureCubeBlock from './PictureCubeBlock.vue'
import PromotionBlock from './PromotionBlock.vue'
import RankingBlock from './RankingBlock.vue'
import ServiceBlock from './ServiceBlock.vue'
import ShopsBlock from './ShopsBlock.vue'
import SignInBlock from './SignInBlock.vue'
import SpaceBlock from './SpaceBlock.vue'
import TitleBlock from './TitleBlock.vue'

/** What draws each kind of block. */
export const blocks: Record<BlockName, Component> = {
  articleList: ArticleBlock,
  bargain: ActivityBlock,
  blankPage: SpaceBlock,
  combination: ActivityBlock,
  community: NotesBlock,
  coupon: CouponBlock,
  customerService: ServiceBlock,
  follow: FollowBlock,
  goodList: GoodsBlock,
  guide: SpaceBlock,
  hotspot: HotspotBlock,
  menus: MenusBlock,
  news: NewsBlock,
  newVip: NewVipBlock,
  pictureCube: PictureCubeBlock,
  pointsMall: ActivityBlock,
  presale: ActivityBlock,
  promotionList: PromotionBlock,
  ranking: RankingBlock,
  seckill: ActivityBlock,
  signIn: SignInBlock,
  storeList: ShopsBlock,
  swiperBg: BannerBlock,
  swipers: BannerBlock,
  titles: TitleBlock,
  userInfor: BuyerBlock,
}

/** The blocks that show something: not the hidden ones, nor those of a kind that is missing or unknown. */
export const drawnOf = (list: Block[] | null | undefined) => (list ?? []).filter((block) => block && blocks[block.name] && !block.isHide)
