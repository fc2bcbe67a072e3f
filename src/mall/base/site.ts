import { useAppStore } from '@/store/app'
import { useIndexDataStore } from '@/store/indexData'
import { writeStored } from '@/utils/storage'
import { site } from './endpoints'
import { mallRequest } from './request'
import { themeOf } from './theme'

async function fetchSite(key: keyof typeof site) {
  return (await mallRequest.get(site[key].path, {}, { noAuth: true })).data
}

/** The mall's logo, support line, colours and category layout; what fails keeps its last value. */
export function loadSite() {
  return Promise.allSettled([loadLogo(), loadCopyright(), loadTheme(), loadCategory()])
}

async function loadLogo() {
  writeStored('BASIC_CONFIG', await fetchSite('logo'))
}

async function loadCopyright() {
  const { wechat_status, copyrightContext, copyrightImage } = await fetchSite('copyright')
  writeStored('wechatStatus', wechat_status)
  writeStored('copyNameInfo', copyrightContext)
  writeStored('copyImageInfo', copyrightContext || copyrightImage ? copyrightImage : '/static/images/support.png')
}

async function loadTheme() {
  const { status, navigation } = await fetchSite('colour')
  writeStored('navigation', navigation)
  writeStored('statusColor', status)
  useIndexDataStore().viewColor = themeOf(status)
}

async function loadCategory() {
  useIndexDataStore().diyCategory = await fetchSite('category')
}

/** Keeps who shared the link that opened the app, and tells the mall. */
export async function bindSpread(spid: string) {
  writeStored('spid', spid)
  if (useAppStore().isLogin) await mallRequest.get(site.bindSpread.path, { spid }).catch(() => {})
}
