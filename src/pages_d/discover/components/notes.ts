import { isMember, type AuthorKey } from '@/components/mall/authors'
import type { CommentCalls } from '@/components/mall/comments/useComments'
import { webLink } from '@/composables/sharing/useShare'
import { mall } from '@/mall/api'
import type { Note } from '@/mall/endpoints/notes'
import { openPage } from '@/navigation/navigate'
import { copyText } from '@/platform/clipboard'
import { shareWebPage } from '@/platform/wechat'
import { toast } from '@/screen/feedback'
import { useMallLoginStore } from '@/store/mallLogin'
import { imageUrl } from '@/utils/images'
import { changeNote } from './useNotes'

declare module '@/composables/records/useChanges' {
  interface Topics {
    notes: true
    authors: true
  }
}

const VIDEO = 2
export const isVideo = ({ content_type }: Pick<Note, 'content_type'>) => content_type === VIDEO

/** Videos play one after the other; one's own opens alone, where it can be changed. */
export const openNote = ({ id, ...note }: Pick<Note, 'id' | 'content_type'> & Partial<AuthorKey>) =>
  openPage(isVideo(note) && !isMember(note) ? 'pages_d/discover/discoverVideo/app' : 'pages_d/discover/discoverDetails/index', { id })

/** Who has left the platform has no name any more. */
export const nameOf = ({ author }: Pick<Note, 'author'>) => author || '用户已注销'

export const openAuthor = ({ relation_id: id, type: is_store }: AuthorKey) =>
  openPage('pages_d/discover/discoverUser/index', { id, is_store })

export const noteComments: CommentCalls = {
  on: 'note',
  read: mall.notes.communityCommentApi,
  add: mall.notes.communityCommentSaveApi,
  like: mall.notes.communityCommentLikeApi,
  remove: mall.notes.communityCommentDelApi,
  openAuthor,
}

/** Who only looks around is told, and stays where they are. */
export const mayLike = () => useMallLoginStore().isLogin || (toast('请登录'), false)

/** For `LikeMark`. */
export const likeNote =
  ({ id, type: is_store }: Pick<Note, 'id' | 'type'>) =>
  (on: boolean) =>
    mall.notes.communityLikeApi({ id, status: on ? 1 : 0, is_store })

export const follow = ({ relation_id: id, type: is_store }: AuthorKey, on: boolean) =>
  mall.notes.communityFollowApi({ id, is_store, status: on ? 1 : 0 })

/** Sends a note to a chat, or copies its link where that can't be. Guests share, too, and are not counted. */
export async function shareNote({ id, title, content, image, content_type, share_num }: Note) {
  const page = isVideo({ content_type }) ? 'discoverVideo/app' : 'discoverDetails/index'
  const href = webLink(`/pages_d/discover/${page}?id=${id}`)
  const shared = await shareWebPage('chat', { title: title || content, href, imageUrl: imageUrl(image) })
  if (shared.state === 'cancelled') return
  if (shared.state !== 'done') copyText(href)
  if (!useMallLoginStore().isLogin) return
  await mall.notes.communityShareApi({ id })
  changeNote(id, { share_num: share_num + 1 })
}
