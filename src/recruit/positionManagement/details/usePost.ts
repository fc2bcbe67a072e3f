import { computed } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import type { Id } from '@/api/types/values'
import { useRecord } from '@/composables/records/useRecord'
import { readStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import { metresBetween } from '@/utils/distance'
import { ownPost, publicPost, type ShownPost } from './post'

interface Key {
  id: Id
  type_id: Id
}

const presentLogin = () => readStored('token') ?? ''

/** The post on display. An address may ask for the owner's view; only the owner gets it. */
export function usePost(asOwner: () => boolean, shown: (post: ShownPost & { asked: number }) => void) {
  const loc = useLocStore()
  /** From where distances are told. */
  const viewer = computed(() => (loc.isHere ? loc.locMes?.loc : undefined))
  const from = () => viewer.value ?? { lng: '', lat: '' }
  let askedWith: string | undefined

  async function findOwn(pid: Id, type_id: Id) {
    const answer = readRecord(await api.work.get_member_job_info({ pid, type_id, ...from() }))
    return answer?.position?.member_id === Number(readStored('member_id')) ? ownPost(answer) : undefined
  }

  async function findPublic(id: Id, type_id: Id) {
    const answer = readRecord(await api.work.jobInfo({ id, type_id, ...from() }))
    return answer?.info && publicPost(answer)
  }

  const record = useRecord(async ({ id, type_id }: Key) => {
    const asked = Date.now()
    askedWith = presentLogin()
    const found = (asOwner() && (await findOwn(id, type_id))) || (await findPublic(id, type_id))
    return found && { ...found, type_id: type_id || found.type_id, asked }
  }, shown)

  const own = computed(() => record.data?.own ?? asOwner())

  return {
    record,
    /** The viewer's place may be known later than the post. */
    post: computed(() => {
      const { data } = record
      if (!data || !viewer.value || data.distance || !Number(data.lng)) return data
      return { ...data, distance: metresBetween(viewer.value, data) / 1000 }
    }),
    viewer,
    own,
    /** Marks belong to whoever is logged in, and the owner may come back from a change. */
    catchUp() {
      if (askedWith !== undefined && (own.value || presentLogin() !== askedWith)) record.renew()
    },
  }
}
