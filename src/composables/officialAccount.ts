import { launchMiniProgram } from '@/platform/wechat'
import { toast } from '@/utils/feedback'
import { track } from '@/api/track'

/** Leads to the platform's official account in WeChat. */
export async function openOfficialAccount() {
  const opened = await launchMiniProgram('pages/gzh/gzh')
  if (opened.state === 'unavailable') toast('请安装微信，请重试')
  else if (opened.state === 'failed') console.warn('分享失败')
}

/** The same, for the button that invites to follow it. */
export function subscribe() {
  track({ event_name: 'click_official_accounts' })
  return openOfficialAccount()
}
