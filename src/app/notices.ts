import { parseQuery } from '@/navigation/links'
import { currentRoute, openPage } from '@/navigation/navigate'
import { HOME, isTabPage, pageOf } from '@/navigation/pages'
import type { Route } from '@/navigation/routes'
import { readStored } from '@/storage/storage'
import { afterFirstPage } from './firstPage'

const CHAT_ROOM = 'meinfo/message/room/room'

/**
 * Where a tapped push notice leads: the chat room of a conversation, a tab, else the board.
 * Any member may have written it, so it opens no other page and fills in none.
 */
export function noticeTarget(data: unknown): { route: Route; pageId?: string } {
  const url = readUrl(data).replace(/\s/g, '')
  const page = pageOf(url)
  const { pageId = '' } = parseQuery(url.split('?')[1] ?? '')
  if (page === CHAT_ROOM && /^(C2C|GROUP)./.test(pageId)) return { route: page, pageId }
  return { route: page && isTabPage(page) ? page : HOME }
}

function readUrl(data: unknown): string {
  try {
    return String(JSON.parse(String(data)).url ?? '')
  } catch {
    return ''
  }
}

/** Also for the notice that starts the app. */
export const openNotice = (data: unknown) =>
  afterFirstPage(() => {
    const { route, pageId } = noticeTarget(data)
    if (pageId) openChatRoom(pageId, false)
    else if (route !== currentRoute()) openPage(route)
  })

/** The room of a conversation, in place of another room that is open. */
export function openChatRoom(pageId: string, isPinned: boolean) {
  const isRoomOpen = currentRoute() === CHAT_ROOM
  if (isRoomOpen && readStored('imRoomId') === pageId) return
  openPage(CHAT_ROOM, { pageId, isPinned: Number(isPinned) }, { how: isRoomOpen ? 'replace' : 'push' })
}
