import { api } from '@/api'
import { REGISTRATION, type Step } from '@/components/rewards/earning'
import { greeted, type Greeting } from '@/components/rewards/greeted'
import { isPromoter } from '@/components/rewards/isPromoter'
import { useEarning } from '@/components/rewards/useEarning'
import { noteTopPage, openPage } from '@/navigation/navigate'

export type Rewards = ReturnType<typeof startRewards>

/** What the board offers members who share the app. */
export function startRewards() {
  const popup = useEarning()

  function open(greeting: Greeting, step: Step) {
    greeted.add(greeting)
    popup.open(step)
    return true
  }

  /** Makes one offer, each once a launch; true when one has opened. */
  async function greet() {
    if (popup.state.screen) return true
    if (greeted.has('promoter')) return false
    if (await isPromoter()) return open('promoter', { open: 'promoter' })
    if (greeted.has('registration')) return false
    const { result } = await api.index.register_activity()
    if (result && Object.keys(result).length) return open('registration', { open: 'wheel', activity: REGISTRATION })
    return !greeted.has('week') && popup.offerShare()
  }

  /** Promoters share at once, others find their tasks. */
  async function earn() {
    const isOnTop = noteTopPage()
    const next = await isPromoter()
    if (!isOnTop()) return
    if (next) popup.open({ open: 'promoter' })
    else openPage('meinfo/taskCenter/index')
  }

  return { popup, greet, earn }
}
