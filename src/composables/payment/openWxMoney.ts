import { launchMiniProgram, NO_WECHAT } from '@/platform/wechat'
import { confirm, toast } from '@/screen/feedback'
import { readStored } from '@/storage/storage'

/** Cash is paid out by the mini-program alone; `leaving` runs before it opens. */
export async function openWxMoney(leaving: () => void = () => {}) {
  const content = `请跳转至小程序领取奖励(需与当前账号一致：${readStored('userPhone') ?? ''})`
  if (!(await confirm({ title: '领取红包', content, notice: true }))) return
  leaving()
  const opened = await launchMiniProgram(`meinfo/redenvelope/index?tk=${readStored('token')}`)
  if (opened.state === 'unavailable') toast(NO_WECHAT)
}
