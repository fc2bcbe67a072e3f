import { track } from '@/api/track'
import { launchMiniProgram } from '@/platform/wechat'
import { toast } from '@/screen/feedback'

/** Leads to the platform's official account in WeChat. */
export async function openOfficialAccount() {
  track({ event_name: 'click_official_accounts' })
  const { state } = await launchMiniProgram('pages/gzh/gzh')
  if (state === 'unavailable') toast('请安装微信，请重试')
}
