import { shallowRef } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { chatUserId, readyChat } from '@/app/chat'
import { postCard, resumeCard, type Relation } from './relation'
import { useRoomPart, type Messages } from './useMessages'

const POST = 1
const RESUME = 2

/** What the chat with this member is about: a post, their resume, or nothing that is known. */
export function useRelation(chat: Messages, peer: string, aboutResume: boolean) {
  const relation = shallowRef<Relation>()

  async function resume() {
    const found = readRecord(await api.work.resume_info({ see_member_id: peer }))
    return found && resumeCard(found)
  }

  async function find(): Promise<Relation | undefined> {
    if (aboutResume) return resume()
    await readyChat()
    const found = readRecord(await api.index.get_relation.post({ left_user_id: peer, right_user_id: chatUserId() }))
    const { type, position_id = '', type_id = '' } = found ?? {}
    if (type === RESUME) return resume()
    if (type !== POST) return
    if (!Number(position_id) || !Number(type_id)) return { kind: 'closed' }
    const post = readRecord(await api.work.get_member_job_info({ pid: position_id, type_id }))
    return post && postCard(post)
  }

  useRoomPart(chat, async () => (relation.value = await find()))
  return relation
}
