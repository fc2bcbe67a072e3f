import { onScopeDispose, ref, shallowRef } from 'vue'
import { goBack } from '@/navigation/navigate'
import { download } from '@/platform/download'
import { openStorePage } from '@/platform/launch'
import { installPackage, onInstalled } from '@/platform/packageInstall'
import { toast } from '@/screen/feedback'
import { readStored, writeStored } from '@/storage/storage'
import { isSecure } from '@/utils/webAddress'
import { findUpdate, type Update } from './findUpdate'

const WEEK_MS = 604_800_000

/** The user wants to hear nothing of this version for a week. */
export function postpone(version: number) {
  writeStored('stopVersion', { date: Date.now(), lastVcode: version })
}

export function isPostponed(version: number) {
  const postponed = readStored('stopVersion')
  return Boolean(postponed && postponed.lastVcode === version && Date.now() - postponed.date <= WEEK_MS)
}

/** Offers a newer version of the app, and fetches and installs it. */
export function useUpdate() {
  const open = ref(false)
  const update = shallowRef<Update>()
  const step = ref<'offered' | 'loading' | 'loaded'>('offered')
  /** Unknown until the server has told the size. */
  const percent = ref<number>()
  let file = ''
  let unwatch = () => {}

  async function checkVersion(tellLatest = false) {
    if (open.value) return
    const found = await findUpdate()
    if (!found) {
      if (tellLatest) toast('当前已是最新版本')
    } else if (found.forced || !isPostponed(found.version)) {
      update.value = found
      open.value = true
    }
  }

  function later() {
    postpone(update.value!.version)
    open.value = false
  }

  async function start() {
    if (uni.getSystemInfoSync().osName !== 'android') return openStorePage()
    if (!update.value || !isSecure(update.value.url)) return toast('下载链接不存在')
    step.value = 'loading'
    percent.value = undefined
    const fetched = await download(update.value.url, (now) => (percent.value = now))
    if (fetched.state !== 'done' || fetched.value.status !== 200) {
      step.value = 'offered'
      return toast('下载失败')
    }
    step.value = 'loaded'
    file = fetched.value.path
    await install()
  }

  async function install() {
    unwatch()
    unwatch = onInstalled(goBack)
    const { state } = await installPackage(file)
    if (state === 'done') return
    step.value = 'offered'
    toast('安装失败')
  }

  onScopeDispose(() => unwatch())

  return { open, update, step, percent, checkVersion, later, start, install }
}
