import { getCurrentScope, ref, reactive } from 'vue'
import type { ApiResponse } from '@/api/endpoint'
import type { Find } from '@/api/ledger/ledger'
import type { Flag, Id } from '@/api/types/values'
import { askText } from '@/components/form/askText'
import { useTask } from '@/composables/actions/useTask'
import { useMallList } from '@/composables/lists/useMallList'
import type { PagedList } from '@/composables/lists/usePagedList'
import type { Comment, CommentPage, CommentQuery, NewComment } from '@/mall/endpoints/comments'
import { requireMallLogin } from '@/mall/login'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { isMember } from '../authors'

/** What can be done with the comments on notes, or with those on videos. */
export interface CommentCalls {
  on: 'note' | 'video'
  read(query: CommentQuery): Promise<ApiResponse<CommentPage>>
  add(comment: NewComment, find: Find): Promise<ApiResponse<Comment>>
  like(mark: { id: Id; status: Flag }): Promise<unknown>
  /** Where people can take back what they wrote. */
  remove?(comment: { id: Id }): Promise<unknown>
  /** Where people have a page. */
  openAuthor?(author: { relation_id: number; type: number }): void
}

/** The comments on `subject`, and the replies to those that were unfolded. */
export function useComments(calls: CommentCalls, subject: () => number) {
  const count = ref<number>()
  const replies = reactive(new Map<number, PagedList<Comment>>())
  const scope = getCurrentScope()!

  const listBelow = (pid: number, limit?: number) =>
    useMallList<Comment>(
      async (paging) => {
        const answer = await calls.read({ id: subject(), pid, ...paging })
        if (!pid) count.value = answer.result?.comment_num ?? 0
        return answer
      },
      { limit, key: ({ id }) => id },
    )
  const list = listBelow(0)
  const listOf = (under?: Comment) => (under && replies.get(under.id)) ?? list

  async function unfold({ id }: Comment) {
    const known = replies.get(id)
    if (known) return known.renew()
    const found = scope.run(() => listBelow(id, 10))!
    await withLoading('', () => found.reload())
    replies.set(id, found)
  }

  /** `under`: the comment below which the answer stands. */
  const { run: write } = useTask(async (to?: Comment, under: Comment | undefined = to) => {
    if (!requireMallLogin()) return
    const content = await askText({
      title: to ? `回复 ${to.author}` : '评论',
      placeholder: '说说你的看法吧',
      action: '发送',
      maxlength: 150,
      long: true,
      required: '说点什么呗',
      draft: `comment ${calls.on} ${subject()} ${to?.id ?? ''}`,
      async send(content) {
        const isIt = (row: Comment) => row.content === content && isMember({ relation_id: row.uid, type: row.type })
        const { message } = await calls.add({ id: subject(), pid: to?.id ?? 0, content }, () => listOf(under).rows.filter(isIt))
        toast(message || '评论成功')
      },
    })
    if (!content) return
    return async () => {
      await list.renew()
      if (under) await unfold(under)
    }
  })

  const { run: remove } = useTask(async ({ id }: Comment, under?: Comment) => {
    if (!(await confirm({ title: '确认删除该评论', confirmText: '删除' }))) return
    await withLoading('', () => calls.remove!({ id }))
    listOf(under).remove((row) => row.id === id)
    return () => list.renew()
  })

  return {
    calls,
    list,
    count,
    replies,
    write,
    remove,
    toggle: (comment: Comment) => (replies.has(comment.id) ? void replies.delete(comment.id) : unfold(comment)),
    change: ({ id }: Comment, fields: Partial<Comment>, under?: Comment) => listOf(under).update((row) => row.id === id, fields),
  }
}

export type Comments = ReturnType<typeof useComments>
