import { track } from '@/api/track'
import { readStored, removeStored, writeStored } from '@/storage/storage'
import { nowSeconds } from '@/utils/time'
import { loginDevice } from './device'

const start = Date.now()
const startTime = nowSeconds()

export function beginVisit() {
  track({
    event_name: 'app_login',
    page_id: 'pages/index/index',
    startTime,
    loginDevice: loginDevice(),
  })
  writeStored('pageViewList', [])
}

/** The app goes to the background: by the user's wish, unless a page has just sent them to the camera or the like. */
export function endVisit() {
  const seen = readStored('pageViewList') || []
  const last = seen.at(-1)
  if (!last || last.isOut) return

  const endTime = nowSeconds()
  const closing = { page_id: 'close/app', page_name: '离开Velmora网' }
  track({
    event_name: 'bounce_rate',
    page_id: last.page_id,
    startTime,
    endTime,
    submission_time: endTime,
    retention_time: ((Date.now() - start) / 1000).toFixed(2),
    pageViewList: [...seen, closing].map(({ page_id, page_name = '' }) => ({ page_id, page_name })),
    loginDevice: loginDevice(),
    loginType: readStored('loginType') || '免登录',
  })
  removeStored('loginType')
  writeStored('pageViewList', [])
}
