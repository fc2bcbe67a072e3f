import { FAILED, isLoginMissing, MALL_LOGIN_ENDED, type ApiFailure } from '@/api/failure'
import { openLogin } from '@/app/session'
import { useStatusStore } from '@/store/status'

/** What stands in place of content that could not be loaded, with the way to it. */
export function describeFailure(failure: ApiFailure | undefined, retry: () => void) {
  // A new login loads by itself what failed for want of it.
  if (isLoginMissing(failure?.code)) {
    const isOfMall = failure.code === MALL_LOGIN_ENDED
    const words = isOfMall ? { text: '暂未登录', action: '立即登录' } : { text: '登录后查看', action: '去登录' }
    return { icon: 'person', ...words, act: () => void openLogin() } as const
  }
  const isOffline = !failure?.code && !useStatusStore().isNet
  const text = isOffline ? '网络连接不可用，请检查网络设置' : (failure?.message ?? FAILED)
  return { icon: 'refresh', text, action: '重新加载', act: retry } as const
}
