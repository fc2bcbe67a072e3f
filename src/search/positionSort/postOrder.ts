import { api } from '@/api'
import { takeFailure } from '@/api/failure'
import type { OwnPostRow } from '@/api/types/jobs'
import { postTitle } from '@/components/positions/post'
import { toast } from '@/screen/feedback'
import { NEGOTIABLE } from '@/utils/recruitDict'

/** "济南市历下区招瓦工,木工", and below it work type, district and pay. */
export function postTexts(post: OwnPostRow) {
  const [first] = post.jpt
  const pay = first && (first.method === NEGOTIABLE ? '面议' : [first.start_salary, first.end_salary].filter(Boolean).join(' - '))
  return {
    title: postTitle(post),
    sub: [first?.type_name, post.city_text, pay].filter(Boolean).join(' | ') || '-',
  }
}

export function moved<Row>(rows: Row[], from: number, to: number) {
  const next = [...rows]
  next.splice(to, 0, ...next.splice(from, 1))
  return next
}

const FIRST_RANK = 100

/** Saves one order at a time, the newest last; orders that were overtaken meanwhile are left out. */
export function orderSaver(saved = () => {}) {
  let waiting = ''
  let saving = false

  return async (posts: { id: number }[]) => {
    waiting = posts.map(({ id }, index) => `${id}|${FIRST_RANK + index}`).join(',')
    if (saving) return
    saving = true
    while (waiting) {
      const sort_str = waiting
      waiting = ''
      try {
        await api.index.update_position_sort({ sort_str })
        saved()
      } catch (error) {
        takeFailure(error)
        toast('更新排序失败')
      }
    }
    saving = false
  }
}
