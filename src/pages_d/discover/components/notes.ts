import type { CommentCalls } from '@/components/mall/comments/useComments'
import { mall } from '@/mall/api'
import type { Note, NoteAuthor } from '@/mall/endpoints/notes'
import { webLink } from '@/composables/useShare'
import { copyText } from '@/platform/clipboard'
import { shareWebPage } from '@/platform/wechat'
import { useAppStore } from '@/store/app'
import { toast } from '@/utils/feedback'
import { imageUrl } from '@/utils/images'
import { openPage } from '@/utils/navigate'

declare module '@/composables/useChanges' {
  interface Topics {
    notes: true
    authors: true
  }
}

const VIDEO = 2
export const isVideo = ({ content_type }: Pick<Note, 'content_type'>) => Number(content_type) === VIDEO

type Published = Partial<Pick<Note, 'relation_id'>>
export const isOwn = ({ relation_id }: Published) => Boolean(relation_id) && Number(relation_id) === Number(useAppStore().uid)

/** Videos play one after the other; one's own opens alone, where it can be changed. */
export const openNote = ({ id, ...note }: Pick<Note, 'id' | 'content_type'> & Published) =>
  openPage(isVideo(note) && !isOwn(note) ? 'pages_d/discover/discoverVideo/app' : 'pages_d/discover/discoverDetails/index', { id })

/** Who has left the platform has no name any more. */
export const nameOf = ({ author }: Pick<Note, 'author'>) => author || '用户已注销'

type Author = Pick<NoteAuthor, 'relation_id' | 'type'>
export const openAuthor = ({ relation_id: id, type: is_store }: Author) => openPage('pages_d/discover/discoverUser/index', { id, is_store })

export const noteComments: CommentCalls = {
  on: 'note',
  read: mall.notes.communityCommentApi,
  add: mall.notes.communityCommentSaveApi,
  like: mall.notes.communityCommentLikeApi,
  remove: mall.notes.communityCommentDelApi,
  openAuthor,
}

/** Who only looks around is told, and stays where they are. */
export const mayLike = () => useAppStore().isLogin || (toast('请登录'), false)

/** For `LikeMark`. */
export const likeNote = ({ id, type: is_store }: Pick<Note, 'id' | 'type'>) => (on: boolean) =>
  mall.notes.communityLikeApi({ id, status: on ? 1 : 0, is_store })

export const follow = ({ relation_id: id, type: is_store }: Author, on: boolean) =>
  mall.notes.communityFollowApi({ id, is_store, status: on ? 1 : 0 })

/** Sends a note to a chat, or copies its link where that can't be; resolves to whether it went. */
export async function shareNote({ id, title, content, image, content_type }: Note) {
  const page = isVideo({ content_type }) ? 'discoverVideo/app' : 'discoverDetails/index'
  const href = webLink(`/pages_d/discover/${page}?id=${id}`)
  const shared = await shareWebPage('chat', { title: title || content, href, imageUrl: imageUrl(image) })
  if (shared.state === 'cancelled') return false
  if (shared.state !== 'done') copyText(href)
  await mall.notes.communityShareApi({ id })
  return true
}
