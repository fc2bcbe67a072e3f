import { site } from '../../src/mall/base/endpoints'
import { handleMall } from '../core/handle'

const open = { guest: true } as const

handleMall(site.logo, () => ({ logo: '/images/wechat/images/logo.png' }), open)

handleMall(site.copyright, () => ({ wechat_status: 1, copyrightContext: '', copyrightImage: '' }), open)

handleMall(site.colour, () => ({ status: 1, navigation: 1 }), open)

handleMall(site.category, () => ({ level: 2, index: 1 }), open)

handleMall(site.bindSpread, ({ member }) => ({ uid: member.member_id }))
