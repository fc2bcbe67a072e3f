import { currentRoute, openPage } from '@/utils/navigate'
import { parseQuery } from '@/utils/links'
import { HOME, routeExists, routeOf } from '@/utils/routes'

const CHAT_ROOM = 'meinfo/message/room/room'

/** Where a tapped push notice leads: the chat room of a conversation, another page of the app, else the board. */
export function noticeTarget(data: unknown) {
  const url = readUrl(data).replace(/\s/g, '')
  const route = routeOf(url)
  const query = parseQuery(url.split('?')[1] ?? '')
  const opens = route === CHAT_ROOM ? /^(C2C|GROUP)./.test(query.pageId ?? '') : routeExists(route)
  return opens ? { route, query } : { route: HOME, query: {} }
}

function readUrl(data: unknown): string {
  try {
    return String(JSON.parse(String(data)).url ?? '')
  } catch {
    return ''
  }
}

export function openNotice(data: unknown) {
  const { route, query } = noticeTarget(data)
  if (route !== currentRoute()) openPage(route, query)
}

/** The room of a conversation, in place of another room that is open. */
export function openChatRoom(pageId: string, isPinned: boolean) {
  const how = currentRoute() === CHAT_ROOM ? 'replace' : 'push'
  openPage(CHAT_ROOM, { pageId, isPinned: Number(isPinned) }, { how })
}
