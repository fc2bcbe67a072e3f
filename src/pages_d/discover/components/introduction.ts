import { announce } from '@/composables/records/useChanges'
import { mall } from '@/mall/api'

export const LONGEST = 50

export async function saveIntroduction(desc: string) {
  const answer = await mall.notes.communityDescApi({ desc: desc.trim() })
  announce('authors')
  return answer.message || '保存成功'
}
