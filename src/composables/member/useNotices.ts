import { watch } from 'vue'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import { quietly } from '@/api/failure'
import { track } from '@/api/track'
import type { Notice, NoticeQuery } from '@/api/types/messages'
import { logins } from '@/app/session'
import { usePagedList } from '@/composables/lists/usePagedList'
import { openLink } from '@/navigation/links'
import { toast } from '@/screen/feedback'
import { useStatusStore } from '@/store/status'

const idOf = ({ member_msg_id }: Notice) => member_msg_id

/** The platform's notices of one kind: 1 system messages, 2 income. */
export function useNotices(kind: NoticeQuery['member_msg_type']) {
  const { setImMesNum } = useStatusStore()
  let arrivedAt = 0

  const list = usePagedList(
    async (page, page_size) => {
      const answer = readPage(await api.index.member_msg.get({ page, page_size, member_msg_type: kind }))
      if (page === 1) arrivedAt = Date.now()
      setImMesNum()
      return answer
    },
    { key: idOf },
  )

  // Another member sees nothing of the one before.
  watch(logins, () => (list.rows = []))

  const markRead = async (member_msg_id: number | '') => {
    await api.index.msg_read.post({ member_msg_id })
    await setImMesNum()
  }

  return {
    list,

    /** Counts as read from now on, and leads where its link says: a page of the app, or an https page. */
    open(notice: Notice, link = notice.member_msg_url) {
      quietly(markRead(idOf(notice)))
      list.update((each) => idOf(each) === idOf(notice), { member_msg_is_read: 1 })
      if (link && !openLink(link)) toast('暂时无法打开该页面')
    },

    async readAll() {
      await markRead('')
      await list.refresh()
    },

    /** Tells which notices the member has left unread. */
    trackIgnored() {
      if (!list.rows.length) return
      const unread = list.rows.filter(({ member_msg_is_read }) => member_msg_is_read !== 1)
      track({
        event_name: 'notification_ignore',
        member_msg_title: unread.map(({ member_msg_title }) => member_msg_title),
        mesReadTime: String(Math.floor((Date.now() - arrivedAt) / 1000) % 60).padStart(2, '0'),
      })
    },
  }
}
