import { hasNetwork, onNetworkChange } from '@/platform/network'
import { confirm, toast } from '@/screen/feedback'
import { useStatusStore } from '@/store/status'
import { pause } from '@/utils/time'

const PROBE_MS = 500
/** Probes without a network before the user is told. */
const PATIENCE = 31

/** Resolves once there is a network; the user hears of it when that takes long. From then on it is watched. */
export async function findNetwork() {
  const status = useStatusStore()
  onNetworkChange((isThere) => (status.isNet = isThere))
  for (let probe = 1; ; probe++) {
    status.isNet = await hasNetwork()
    if (status.isNet) return
    if (probe === PATIENCE) explain()
    await pause(PROBE_MS)
  }
}

async function explain() {
  const seen = await confirm({
    title: '网络链接失败',
    content: '检测到网络权限可能设置为关闭，您可以在“设置”中检查无线数据及蜂窝移动网络',
  })
  if (!seen) toast('请尝试重启应用解决此问题')
}
