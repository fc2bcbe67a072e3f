import { site } from '../../src/mall/endpoints/site'
import { handleMall } from './handle'

handleMall(site.getLogo, () => ({ logo: '/images/wechat/images/logo.png' }))

handleMall(site.copyRight, () => ({ wechat_status: 1, copyrightContext: '', copyrightImage: '' }))

handleMall(site.colorChange, () => ({ status: 1, navigation: 1 }))

handleMall(site.getDiyProduct, () => ({ level: 2, index: 1 }))

handleMall(site.silenceBindingSpread, ({ member }) => ({ uid: member.member_id }))
