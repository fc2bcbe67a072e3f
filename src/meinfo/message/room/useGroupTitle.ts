import { onLoad } from '@dcloudio/uni-app'
import { computed } from 'vue'
import { askChat } from '@/app/chat'
import { useSideRecord } from '@/composables/records/useRecord'

/** A group's name and size, as its room hands them on; a page that is opened by its address asks for them. */
export function useGroupTitle(query: { pageId: string; name: string; memberCount: number }) {
  const profile = useSideRecord(async () => (await askChat((chat) => chat.getGroupProfile({ groupID: query.pageId }))).group)
  onLoad(() => void (query.name || profile.load()))
  return computed(() => {
    const group = query.name ? query : profile.data
    return group && `${group.name}(${group.memberCount ?? 0})`
  })
}
