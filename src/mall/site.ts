import { needResult } from '@/api/answers'
import { bind } from '@/api/bind'
import { quietly } from '@/api/failure'
import { useAppStore } from '@/store/app'
import { useIndexDataStore } from '@/store/indexData'
import { writeStored } from '@/utils/storage'
import { site as endpoints } from './endpoints/site'
import { request } from './request'
import { themeOf } from './theme'

// The start of the app leaves the mall's other calls alone.
const { site } = bind('mall', { site: endpoints }, request)

/** The mall's logo, support line, colours and category layout; what fails keeps its last value. */
export function loadSite() {
  return Promise.allSettled([loadLogo(), loadCopyright(), loadTheme(), loadCategory()].map(quietly))
}

async function loadLogo() {
  writeStored('BASIC_CONFIG', needResult(await site.getLogo()))
}

async function loadCopyright() {
  const { wechat_status, copyrightContext, copyrightImage } = needResult(await site.copyRight())
  writeStored('wechatStatus', wechat_status)
  writeStored('copyNameInfo', copyrightContext)
  writeStored('copyImageInfo', copyrightContext || copyrightImage ? copyrightImage : '/static/images/support.png')
}

async function loadTheme() {
  const { status, navigation } = needResult(await site.colorChange())
  writeStored('navigation', navigation)
  writeStored('statusColor', status)
  useIndexDataStore().viewColor = themeOf(status)
}

async function loadCategory() {
  useIndexDataStore().diyCategory = needResult(await site.getDiyProduct())
}

/** Keeps who shared the link that opened the app, and tells the mall. */
export async function bindSpread(spid: string) {
  writeStored('spid', spid)
  if (useAppStore().isLogin) await quietly(site.silenceBindingSpread({ spid }))
}
