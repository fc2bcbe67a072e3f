import { reactive, ref } from 'vue'
import { needResult } from '@/api/answers'
import { askText } from '@/components/form/askText'
import { useMallList } from '@/composables/useMallList'
import { useTask } from '@/composables/useTask'
import { mall } from '@/mall/api'
import type { NoteComment } from '@/mall/endpoints/notes'
import { requireMallLogin } from '@/mall/login'
import { confirm, toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'

const ALL_REPLIES = 100

/** The comments on a note, and the replies to those that were opened. */
export function useComments(note: () => number) {
  const count = ref<number>()
  const replies = reactive(new Map<number, NoteComment[]>())
  const list = useMallList<NoteComment>(
    async (paging) => {
      const answer = await mall.notes.communityCommentApi({ id: note(), pid: 0, ...paging })
      count.value = Number(answer.result?.comment_num ?? 0)
      // The count is of comments and replies together, the list of comments alone.
      return { ...answer, result: answer.result?.list ?? [] }
    },
    { key: ({ id }) => id },
  )

  async function open(comment: NoteComment) {
    const { result } = await withLoading('', () => mall.notes.communityCommentApi({ id: note(), pid: comment.id, page: 1, limit: ALL_REPLIES }))
    replies.set(comment.id, result?.list ?? [])
  }

  /** `under`: the comment below which the answer stands. */
  const { run: write } = useTask(async (to?: NoteComment, below?: NoteComment) => {
    const under = below ?? to
    if (!requireMallLogin()) return
    const content = await askText({
      title: to ? `回复 ${to.author}` : '评论',
      placeholder: '说说你的看法吧',
      maxlength: 150,
      long: true,
      required: '说点什么呗',
      async send(content) {
        const answer = await mall.notes.communityCommentSaveApi({ id: note(), pid: to?.id ?? 0, content })
        needResult(answer)
        toast(answer.message || '评论成功')
      },
    })
    if (!content) return
    return async () => {
      await list.renew()
      if (under) await open(under)
    }
  })

  const { run: remove } = useTask(async (comment: NoteComment, under?: NoteComment) => {
    if (!(await confirm({ content: '确认删除该评论' }))) return
    await withLoading('', () => mall.notes.communityCommentDelApi({ id: comment.id }))
    if (under) replies.set(under.id, (replies.get(under.id) ?? []).filter(({ id }) => id !== comment.id))
    return () => list.renew()
  })

  return {
    list,
    count,
    replies,
    write,
    remove,
    toggle: (comment: NoteComment) => (replies.has(comment.id) ? void replies.delete(comment.id) : open(comment)),
    change(comment: NoteComment, fields: Partial<NoteComment>, under?: NoteComment) {
      const changed = (row: NoteComment) => (row.id === comment.id ? { ...row, ...fields } : row)
      if (under) replies.set(under.id, (replies.get(under.id) ?? []).map(changed))
      else list.update((row) => row.id === comment.id, fields)
    },
  }
}

export type Comments = ReturnType<typeof useComments>
