import { FAILED } from '@/api/failure'
import { trackOutward } from '@/api/track'
import { openPage } from '@/navigation/navigate'
import { launchMiniProgram, NO_WECHAT, payInWeChat } from '@/platform/wechat'
import { toast } from '@/screen/feedback'
import { writeStored } from '@/storage/storage'
import type { PayingPlace, PayMethod } from './payables'

/** "back": the place has told that the user is done there, not whether it is paid. */
type Whereabouts = 'there' | 'back' | 'nowhere'

async function openMiniProgram(path: string): Promise<Whereabouts> {
  trackOutward('跳转微信小程序支付', 'pay=1')
  const { state } = await launchMiniProgram(path)
  if (state === 'unavailable' || state === 'failed') toast(NO_WECHAT)
  return state === 'done' ? 'there' : 'nowhere'
}

async function openWeChat(order: object): Promise<Whereabouts> {
  trackOutward('跳转微信支付', 'pay=1')
  const { state } = await payInWeChat(order)
  if (state !== 'cancelled' && state !== 'unavailable') return 'back'
  toast(state === 'cancelled' ? '取消支付' : NO_WECHAT)
  return 'nowhere'
}

function openPaymentPage(address: string, method: PayMethod): Whereabouts {
  if (!/^https?:\/\//i.test(address)) {
    toast(FAILED)
    return 'nowhere'
  }
  writeStored('weburl', address)
  openPage('pages/webView/index', { name: method === 'weixin' ? 'weixin' : 'alipay' })
  return 'there'
}

/** Opens where the user pays, and tells where they are. */
export async function openPlace(place: NonNullable<PayingPlace>, method: PayMethod) {
  if ('webPage' in place) return openPaymentPage(place.webPage, method)
  return 'miniProgram' in place ? openMiniProgram(place.miniProgram) : openWeChat(place.weChat)
}
