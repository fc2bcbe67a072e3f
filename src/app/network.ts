import { hasNetwork } from '@/platform/network'
import { useIndexStore } from '@/store/index'
import { confirm, toast } from '@/utils/feedback'

const PROBE_MS = 500
const PROBES = 31

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** Resolves to whether a network was found; the user hears of it when there is none. */
export async function findNetwork() {
  const index = useIndexStore()
  for (let probe = 0; probe < PROBES; probe++) {
    index.isNet = await hasNetwork()
    if (index.isNet) return true
    await pause(PROBE_MS)
  }
  explain()
  return false
}

async function explain() {
  const seen = await confirm({
    title: '网络链接失败',
    content: '检测到网络权限可能设置为关闭，您可以在“设置”中检查无线数据及蜂窝移动网络',
  })
  if (!seen) toast('请尝试重启应用解决此问题')
}
