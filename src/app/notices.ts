import { currentRoute, openPage } from '@/utils/navigate'
import { parseQuery } from '@/utils/links'
import type { Route } from '@/utils/routes'
import { HOME, pageOf, routeOf } from '@/utils/pages'
import { readStored } from '@/utils/storage'
import { afterFirstPage } from './firstPage'

const CHAT_ROOM = 'meinfo/message/room/room'

/** Where a tapped push notice leads: the chat room of a conversation, another page of the app, else the board. */
export function noticeTarget(data: unknown): { route: Route; query: Record<string, string> } {
  const url = readUrl(data).replace(/\s/g, '')
  const route = routeOf(url) === CHAT_ROOM ? CHAT_ROOM : pageOf(url)
  const query = parseQuery(url.split('?')[1] ?? '')
  const opens = route === CHAT_ROOM ? /^(C2C|GROUP)./.test(query.pageId ?? '') : route
  return route && opens ? { route, query } : { route: HOME, query: {} }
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
    const { route, query } = noticeTarget(data)
    if (route === CHAT_ROOM) openChatRoom(query.pageId!, query.isPinned === '1')
    else if (route !== currentRoute()) openPage(route, query)
  })

/** The room of a conversation, in place of another room that is open. */
export function openChatRoom(pageId: string, isPinned: boolean) {
  const isRoomOpen = currentRoute() === CHAT_ROOM
  if (isRoomOpen && readStored('imRoomId') === pageId) return
  openPage(CHAT_ROOM, { pageId, isPinned: Number(isPinned) }, { how: isRoomOpen ? 'replace' : 'push' })
}
