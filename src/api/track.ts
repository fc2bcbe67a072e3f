import { currentRoute } from '@/navigation/navigate'
import { collectSave, pageViewPush, type CollectEvent } from './collect'

/** Sends an analytics event; a page never waits for it nor notices its failure. */
export function track(event: CollectEvent) {
  collectSave(event).catch(() => {})
}

/** Notes that the user goes to a screen outside the app ("拍照", "拨打电话"), so that no exit is counted. */
export function trackOutward(page_name: string, mark: string) {
  pageViewPush({ page_name, page_id: `${currentRoute()}?${mark}`, isOut: 1 })
}
