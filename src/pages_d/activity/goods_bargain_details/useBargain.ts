import { computed, ref } from 'vue'
import { readRecord } from '@/api/answers'
import { useMallList } from '@/composables/lists/useMallList'
import { useRecord, useSideRecord } from '@/composables/records/useRecord'
import { mall } from '@/mall/api'
import { useMallLoginStore } from '@/store/mallLogin'
import { imageUrl } from '@/utils/images'
import { centsOf, yuanOf } from '@/utils/money'
import { nowSeconds } from '@/utils/time'
import type { Standing } from './offers'

/** The server wants the member to follow the shop first. */
const SUBSCRIBE = 'subscribe'
const ORDERED = 3

/** One bargain: the viewer's own, or that of the friend who has shared it. */
export function useBargain(query: { id: number; spid: number }) {
  const mallLogin = useMallLoginStore()
  const owner = ref(0)
  /** The code by which the shop is followed. */
  const shopCode = ref('')
  const ofBargain = () => ({ bargainId: query.id, bargainUserUid: owner.value })

  const progress = useSideRecord(async (bargainUserUid: number) =>
    readRecord(await mall.activities.postBargainHelpCount({ bargainId: query.id, bargainUserUid })),
  )
  const starter = useSideRecord(async (bargainUserUid: number) =>
    readRecord(await mall.activities.postBargainStartUser({ bargainId: query.id, bargainUserUid })),
  )
  const helpers = useMallList(
    ({ page, limit }) => mall.activities.postBargainHelpList({ ...ofBargain(), offset: (page - 1) * limit, limit }),
    { limit: 20, key: ({ nickname, add_time }) => nickname + add_time },
  )
  const detail = useRecord(
    async () => {
      const found = readRecord(await mall.activities.getBargainDetail({ id: query.id }))
      return found?.bargain ? { ...found, bargain: found.bargain } : undefined
    },
    ({ userInfo }) => {
      owner.value ||= query.spid || userInfo?.uid || mallLogin.uid
      if (!mallLogin.isLogin) return
      progress.renew(owner.value)
      starter.renew(owner.value)
      helpers.renew()
    },
  )

  const viewer = computed(() => detail.data?.userInfo?.uid)
  /** A guest sees what the goods cost before any cut. */
  const price = computed(() => {
    const whole = detail.data?.bargain.price
    if (!mallLogin.isLogin) return whole
    return progress.data && yuanOf(Math.max(0, centsOf(whole) - centsOf(progress.data.alreadyPrice)))
  })

  function isDone(result: { code?: string; url?: string } | null) {
    if (result?.code !== SUBSCRIBE) return true
    shopCode.value = result.url ?? ''
    if (shopCode.value) uni.previewImage({ urls: [imageUrl(shopCode.value)] })
    return false
  }

  /** Gives what was cut off, if anything. */
  async function cut() {
    if (!isDone((await mall.activities.postBargainHelp(ofBargain())).result)) return undefined
    return (await mall.activities.postBargainHelpPrice(ofBargain())).result?.price
  }

  const isOwn = computed(() => Boolean(viewer.value) && viewer.value === owner.value)
  const isOver = ref(false)
  /** As its buttons need it. */
  const standing = computed((): Standing | undefined => {
    if (!detail.data) return undefined
    const { bargain, bargainSumCount, userBargainStatus } = detail.data
    const { price: rest, userBargainStatus: mayHelp, status, count } = progress.data ?? {}
    return {
      isLogin: mallLogin.isLogin,
      isOwn: isOwn.value,
      hasEnded: isOwn.value && (isOver.value || bargain.stop_time <= nowSeconds()),
      isSoldOut: !(Number(bargain.attr?.product_stock) > 0 && Number(bargain.attr?.quota) > 0),
      isClosed: Boolean(bargain.is_bargain),
      hasBegun: userBargainStatus > 0 && userBargainStatus !== bargainSumCount,
      rest: rest === undefined ? undefined : Number(rest),
      mayHelp,
      isOrdered: status === ORDERED,
      friends: count || 0,
    }
  })

  return {
    query,
    detail,
    progress,
    starter,
    helpers,
    price,
    standing,
    shopCode,
    cut,
    end: () => void (isOver.value = true),
    /** Begins the viewer's own bargain, with their own cut. */
    async begin() {
      return isDone((await mall.activities.postBargainStart({ id: query.id })).result) ? cut() : undefined
    },
    turnToOwn() {
      owner.value = viewer.value!
      progress.load(owner.value)
      starter.load(owner.value)
      helpers.reload()
    },
    /** The page's address for those who are to help. */
    address: () => `/pages_d/activity/goods_bargain_details/index?id=${query.id}&spid=${owner.value}`,
  }
}

export type Bargain = ReturnType<typeof useBargain>
