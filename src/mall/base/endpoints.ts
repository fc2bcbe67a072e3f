import { get } from '@/api/endpoint'
import type { MallUser } from '@/store/app'

/** What the mall tells every visitor about itself, and what the start of the app tells the mall. */
export const site = {
  logo: get<object, Record<string, string>>('GET', 'site/logo'),
  copyright: get<object, { wechat_status: number; copyrightContext: string; copyrightImage: string }>(
    'GET',
    'site/copyright',
  ),
  colour: get<object, { status: number; navigation: number }>('GET', 'site/colour/color_change'),
  category: get<object, { level: number; index: number }>('GET', 'site/category'),
  bindSpread: get<{ spid: string }, MallUser>('GET', 'user/spread'),
}
