import type { MenuEntry, UserPage } from '../../../src/mall/endpoints/site'
import type { Db } from '../../core/db'
import type { Member } from '../../members/memberData'
import { clerkOf, isMallAdmin } from '../shops/shopData'

const entry = (name: string, icon: string, url: string): MenuEntry => ({ name, pic: `/images/badge/${icon}.svg`, url })

const services = [
  entry('地址管理', 'location', '/pages_d/users/user_address_list/index'),
  entry('发票管理', 'file', '/pages_d/users/user_invoice_list/index'),
  entry('我的收藏', 'star', '/pages_d/users/user_goods_collection/index'),
  entry('联系客服', 'headset', '/pages_d/extension/customer_list/chat'),
  entry('浏览记录', 'clock', '/pages_d/users/visit_list/index'),
  entry('预约记录', 'calendar', '/pages_d/goods/reservation_list/index'),
  entry('积分商城', 'money', '/pages_d/activity/points_mall/index'),
  entry('工友社区', 'crew', '/pages_d/discover/discoverIndex/index'),
  entry('商城资讯', 'megaphone', '/pages_d/extension/news_list/index'),
  entry('附近门店', 'location', '/pages_d/store/list/index'),
  entry('商品排行', 'flag', '/pages_d/columnGoods/rank/index'),
  entry('夏季专场', 'fire', '/pages_d/annex/special/index?id=1'),
  entry('线下付款', 'qr', '/pages_d/annex/offline_pay/index'),
  entry('门店入驻', 'shop', '/pages_d/users/franchisees/index'),
  entry('供应商入驻', 'truck', '/pages_d/users/supplier/index'),
  entry('意见反馈', 'edit', '/pages_d/extension/customer_list/feedback'),
]

/** Those who work here find their workbenches. */
function workMenus(db: Db, member: Member) {
  const clerk = clerkOf(db, member)
  const workbench = clerk?.is_driver
    ? entry('配送员工作台', 'truck', '/pages_d/admin/distribution/index')
    : entry('门店工作台', 'shop', '/pages_d/admin/work/store')
  return {
    merMenu: { title: '商城管理', list: isMallAdmin(db, member) ? [entry('管理工作台', 'manage', '/pages_d/admin/work/index')] : [] },
    storeMenu: { title: '门店管理', list: clerk ? [workbench, entry('店员推广码', 'share', '/pages_d/admin/spread/index')] : [] },
    agentMenu: {
      title: '推广中心',
      list:
        member.part === 'promoter'
          ? [
              entry('邀请好友', 'share', '/pages_d/extension/invite_friend/index'),
              entry('推广排行', 'flag', '/pages_d/users/promoter_rank/index'),
            ]
          : [],
    },
  }
}

export const userCentre = (db: Db, member: Member | null): UserPage => ({
  member: { type: 2, property: [0, 1, 2, 9], perShowType: false, headerBg: '' },
  order: { type: 2, orderStyle: 1 },
  orderStatic: { type: 2 },
  poster: [{ image: '/images/mall/tools.svg', url: '/pages_d/activity/points_mall/index' }],
  menu: { type: 1, title: '我的服务', list: services },
  ...(member && workMenus(db, member)),
  routineContact: 0,
  balanceStatus: 1,
})
