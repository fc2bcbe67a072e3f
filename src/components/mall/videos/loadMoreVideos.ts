import type { PagedList } from '@/composables/lists/usePagedList'
import { noteTopPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'

/** Videos fill the screen: why no more have come is told over them. The next swipe asks again. */
export async function loadMoreVideos<Video extends object>(list: PagedList<Video>) {
  const isOnTop = noteTopPage()
  await list.loadMore()
  if (list.failure && isOnTop()) toast(list.failure.message, 2000)
}
