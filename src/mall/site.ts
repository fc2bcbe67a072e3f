import type { Loose } from '@/api/endpoint'
import { quietly } from '@/api/failure'
import { useAppStore } from '@/store/app'
import { useIndexDataStore } from '@/store/indexData'
import { writeStored } from '@/utils/storage'
import type { MallEndpoint } from './endpoint'
import { site } from './endpoints/site'
import { request } from './request'
import { themeOf } from './theme'

// The start of the app leaves the mall's other calls alone.
const ask = async <Result>(endpoint: MallEndpoint<Loose, Result>): Promise<Result> => (await request(endpoint)).result

/** The mall's logo, support line, colours and category layout; what fails keeps its last value. */
export function loadSite() {
  return Promise.allSettled([loadLogo(), loadCopyright(), loadTheme(), loadCategory()].map(quietly))
}

async function loadLogo() {
  writeStored('BASIC_CONFIG', await ask(site.getLogo))
}

async function loadCopyright() {
  const { wechat_status, copyrightContext, copyrightImage } = await ask(site.copyRight)
  writeStored('wechatStatus', wechat_status)
  writeStored('copyNameInfo', copyrightContext)
  writeStored('copyImageInfo', copyrightContext || copyrightImage ? copyrightImage : '/static/images/support.png')
}

async function loadTheme() {
  const { status, navigation } = await ask(site.colorChange)
  writeStored('navigation', navigation)
  writeStored('statusColor', status)
  useIndexDataStore().viewColor = themeOf(status)
}

async function loadCategory() {
  useIndexDataStore().diyCategory = await ask(site.getDiyProduct)
}

/** Keeps who shared the link that opened the app, and tells the mall. */
export async function bindSpread(spid: string) {
  writeStored('spid', spid)
  if (useAppStore().isLogin) await quietly(request(site.silenceBindingSpread, { spid }))
}
