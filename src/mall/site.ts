import { needResult } from '@/api/answers'
import { bind } from '@/api/bind'
import { quietly } from '@/api/failure'
import { writeStored } from '@/storage/storage'
import { useMallLoginStore } from '@/store/mallLogin'
import { useMallViewStore } from '@/store/mallView'
import { once } from '@/utils/once'
import { site as endpoints } from './endpoints/site'
import { request } from './request'
import { themeOf } from './theme'

// The start of the app leaves the mall's other calls alone.
const { site } = bind('mall', { site: endpoints }, request)

/** Loads once in a run; what fails keeps its last value, and is asked for again by the next who needs it. */
const setting = (load: () => Promise<unknown>) => once(async () => [await load()])

const loadLogo = setting(async () => writeStored('BASIC_CONFIG', needResult(await site.getLogo())))

const loadCopyright = setting(async () => {
  const { wechat_status, copyrightContext, copyrightImage } = needResult(await site.copyRight())
  writeStored('wechatStatus', wechat_status)
  writeStored('copyNameInfo', copyrightContext)
  writeStored('copyImageInfo', copyrightContext || copyrightImage ? copyrightImage : '/static/images/support.png')
})

const loadTheme = setting(async () => {
  const { status, navigation } = needResult(await site.colorChange())
  writeStored('navigation', navigation)
  writeStored('statusColor', status)
  useMallViewStore().viewColor = themeOf(status)
})

/** How the category page is laid out. */
export const loadLayout = setting(async () => (useMallViewStore().diyCategory = needResult(await site.getDiyProduct())))

/** What all pages of the mall are drawn with: the first one asks for it. */
export const loadSite = () => Promise.all([loadTheme, loadLayout, loadLogo, loadCopyright].map((load) => quietly(load())))

/** Keeps who shared the link that opened the app, and tells the mall. */
export async function bindSpread(spid: string) {
  writeStored('spid', spid)
  if (useMallLoginStore().isLogin) await quietly(site.silenceBindingSpread({ spid }))
}
