import { api } from '@/api'
import type { MarkType } from '@/api/types/marks'

const { work } = api

interface MarkKind {
  title: string
  workers: typeof work.favorites_resume
  jobs: typeof work.favorites_job
  /** Takes a mark away. The server toggles: a second call would set it again. */
  unmark?: { text: string; send(id: number, type: MarkType): Promise<unknown> }
}

/** The lists by the page's `type`. */
export const markKinds: Record<string, MarkKind> = {
  1: { title: '查看过', workers: work.record_views_resume, jobs: work.record_views_job },
  2: {
    title: '收藏',
    workers: work.favorites_resume,
    jobs: work.favorites_job,
    unmark: { text: '取消收藏', send: (fid, type) => work.mark_favorite({ fid, type }) },
  },
  3: {
    title: '标记不合适',
    workers: work.marked_unsuitable_resume,
    jobs: work.marked_unsuitable_job,
    unmark: { text: '取消标记', send: (mark_id, type) => work.mark_unsuitable({ mark_id, type }) },
  },
}
