import { reactive } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { quietly, takeFailure, type ApiFailure } from '@/api/failure'
import type { Identity, MemberRoles } from '@/api/types/identity'
import type { MarkCounts } from '@/api/types/marks'
import type { Member } from '@/api/types/members'
import { isPromoter } from '@/components/rewards/isPromoter'
import { useRecovery } from '@/composables/records/useRecovery'
import { mall } from '@/mall/api'
import type { PromoterLevel } from '@/mall/endpoints/promoters'
import { readStored } from '@/storage/storage'
import { useMallLoginStore } from '@/store/mallLogin'
import { useStatusStore } from '@/store/status'
import { useUserStore } from '@/store/user'

const ON = 1

interface Me {
  profile?: Member
  /** Why there is no profile. */
  failure?: ApiFailure
  roles: Partial<MemberRoles>
  identity?: Identity
  counts: Partial<MarkCounts>
  /** The platform has taken the member on as a promoter; undefined until it has said so. */
  isPromoter?: boolean
  /** Where the application to the mall stands; undefined while it is no matter. */
  application?: number
  level?: PromoterLevel
}

const nobody = (): Me => ({
  profile: undefined,
  failure: undefined,
  roles: {},
  identity: undefined,
  counts: {},
  isPromoter: undefined,
  application: undefined,
  level: undefined,
})

/** All that the tab shows of the member. Each part keeps its last value until the next has come. */
export function useMe() {
  const me = reactive(nobody())
  const status = useStatusStore()
  let token: string | undefined

  /** Fills a part when its answer comes, unless somebody else has logged in meanwhile. */
  const fill = (work: Promise<Partial<Me>>) => {
    const mine = token
    return quietly(work.then((part) => void (mine === token && Object.assign(me, part))))
  }

  async function loadProfile(): Promise<Partial<Me>> {
    try {
      return { profile: readRecord(await api.common.userInfo.post()), failure: undefined }
    } catch (error) {
      return { failure: takeFailure(error) }
    }
  }

  async function loadRoles() {
    const roles = readRecord(await api.me.is_handler.post()) ?? {}
    useUserStore().getHandler(roles)
    return { roles }
  }

  /** The mall's promotion, while it is on and the member is known there. */
  async function loadPromotion(): Promise<Partial<Me>> {
    const { result } = await api.common.get_dict_by_key({ key: 'job_daren' })
    if (Number(result?.config_value) !== ON || !useMallLoginStore().isLogin) return { application: undefined, level: undefined }
    const [application, level] = await Promise.allSettled([mall.promoters.job_apply_info(), mall.promoters.agentLevelList()])
    return {
      application: application.status === 'fulfilled' ? application.value.result?.user?.status : undefined,
      level: level.status === 'fulfilled' ? (level.value.result?.user ?? undefined) : undefined,
    }
  }

  /** Resolves once the member's profile is there. */
  async function load() {
    const now = readStored('token')
    if (now !== token) Object.assign(me, nobody())
    token = now
    if (!token) return
    fill(loadRoles())
    fill(loadPromotion())
    fill(api.me.bankcard.post({ token }).then((answer) => ({ identity: readRecord(answer) })))
    fill(api.work.interact_nums().then((answer) => ({ counts: readRecord(answer) ?? {} })))
    // The login has asked, and may not have heard.
    if (status.isOffice || readStored('isOffice') === undefined) quietly(api.office.index_.get({}).then(status.set_isOffice))
    fill(isPromoter().then((found) => ({ isPromoter: found })))
    await fill(loadProfile())
  }

  useRecovery(() => me.failure, load)
  return { me, load }
}
