import type { Block } from '../../src/mall/blocks'
import { site } from '../../src/mall/endpoints/site'
import { fail } from '../core/handle'
import { writeDocument } from '../web/documents'
import { handleMall } from './handle'
import { homeBlocks, otherLooks, searchHeader, summerBlocks } from './pages/home'
import { userCentre } from './pages/userCentre'

handleMall(site.getLogo, () => ({ logo: '/images/wechat/images/logo.png' }))

handleMall(site.copyRight, () => ({ wechat_status: 1, copyrightContext: '', copyrightImage: '' }))

handleMall(site.colorChange, () => ({ status: 1, navigation: 1 }))

handleMall(site.getDiyProduct, () => ({ level: 2, index: 1 }))

handleMall(site.silenceBindingSpread, ({ member }) => ({ uid: member.member_id }))

const look = { pageStyle: '', bgTabVal: 0, product_video_status: 0, couponObj: null }

const specialPages: Record<string, { title: string; styleConfig: Block[] }> = {
  1: { title: '高温施工专场', styleConfig: summerBlocks },
  2: { title: '活动专场', styleConfig: otherLooks },
}

handleMall(site.getPageBlocks, ({ query }) => {
  if (!Number(query.id)) return { ...look, title: '工地商城', headerSerchCombData: searchHeader, styleConfig: homeBlocks }
  return { ...look, ...(specialPages[String(query.id)] ?? fail(400, '页面不存在')) }
})

handleMall(site.getUserPage, ({ member, db }) => userCentre(db, member))

const agreements: Record<string, { title: string; about: string }> = {
  user: { title: '商城用户协议', about: '在商城注册和购买商品' },
  privacy: { title: '商城隐私协议', about: '商城收集和使用个人信息' },
  member: { title: '付费会员协议', about: '开通和使用付费会员' },
  franchise: { title: '门店入驻协议', about: '申请在商城开设门店' },
  supplier: { title: '供应商入驻协议', about: '申请向商城供货' },
  distributor: { title: '分销员协议', about: '申请成为商城分销员' },
}

handleMall(site.getAgreementText, ({ query }) => {
  const agreement = agreements[query.type] ?? fail(400, '协议不存在')
  return { title: agreement.title, content: writeDocument(agreement) }
})
