import { onShow } from '@dcloudio/uni-app'
import { openPage, type QueryOf } from '@/utils/navigate'
import type { Routes } from '@/utils/routes'
import { readStored } from '@/utils/storage'

/** Opens the page anew when somebody else has logged in over it: what the member before has entered goes. */
export function useOwnPage<Page extends keyof Routes>(page: Page, query: QueryOf<Page>) {
  let owner = readStored('member_id')

  onShow(() => {
    const member = readStored('member_id')
    if (owner && member && owner !== member) openPage(page, query, { how: 'replace' })
    owner ||= member
  })
}
