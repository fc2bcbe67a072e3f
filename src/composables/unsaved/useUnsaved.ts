import { onBackPress, onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { provide, watch } from 'vue'
import { hasArrived } from '@/api/ledger/ledger'
import { linesOfForm } from '@/api/ledger/lines'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { isUploading } from '@/composables/uploads/uploadsUnderWay'
import { isLeaving, leavePages } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { isCovered } from '@/screen/layers'
import { leftBehind } from './leftBehind'
import { askToLeave, wayBack } from './useWayBack'

/** By then the page can ask. */
const SHOWN_MS = 300

/**
 * Keeps what is typed from getting lost on the way back; `input` gives what is not stored yet. Pages also close
 * without a question: by the browser's own way back, when another member logs in, or with the app. What they leave
 * behind waits for its member. Numbers of papers, cards and codes only wait while the app runs: `secrets` names the
 * fields that hold such, beside those of an ID card and a bank card.
 */
export function useUnsaved<Input extends object>(page: () => string, input: () => Input | undefined, secrets: string[] = []) {
  let left = false
  /** Until then something may still wait here from the last time. */
  let begun = false
  const behind = leftBehind<Input>(page, secrets)
  const leadOn = useLeadOn()
  const unsaved = () => (left ? undefined : input())
  const isAtRisk = () => Boolean(unsaved()) || isUploading()
  /** It was sent, and waits until somebody knows whether it has arrived. */
  const isInDoubt = () => linesOfForm(page()).length > 0

  function keep() {
    const lost = unsaved()
    if (lost) behind.keep(lost)
    else if (begun) behind.drop()
  }

  /** The app may end before an answer comes. */
  function asSent() {
    keep()
    return { name: page(), content: behind.digest(input()) }
  }

  /** Leaves without a question, unless the user has left by themselves. */
  function close(go: () => void = leavePages) {
    behind.drop()
    if (left) return
    left = true
    go()
  }

  async function leave(go: () => void = leavePages) {
    if (isLeaving()) return
    if (isInDoubt()) return go()
    if (!isAtRisk() || (await askToLeave())) close(go)
  }

  provide(wayBack, () => leave())

  /** Who opens again what they have sent is told, or says, how that has ended. */
  async function lookBack() {
    if (!(await hasArrived(asSent()))) return
    toast('上次提交已成功')
    leadOn(0, close)
  }

  onBackPress(() => {
    // A page may hold several inputs: once one of them leads away the others wait for their member.
    if (left || isLeaving() || isCovered() || isInDoubt() || !isAtRisk()) return false
    leave()
    return true
  })
  onHide(keep)
  // The page itself holds it again.
  onShow(() => void (begun && behind.take()))
  onUnload(() => {
    keep()
    left = true
  })

  return {
    leave,
    close,
    asSent,
    /** The server has it: nothing waits here, even if the page was left meanwhile. */
    saved: behind.drop,
    /** What was left behind here the last time, once. */
    takeBack() {
      begun = true
      const input = behind.take()
      if (isInDoubt()) leadOn(SHOWN_MS, lookBack)
      return left ? undefined : input
    },
  }
}

const textsOf = (form: object) => new Map(Object.entries(form).map(([field, value]) => [field, JSON.stringify(value)]))

/** Into the parts of a form that others hold, too. */
function fill(form: object, given: object) {
  for (const [field, value] of Object.entries(given)) {
    const part: unknown = form[field as never]
    if (isRecord(part) && isRecord(value)) fill(part, value)
    else Object.assign(form, { [field]: value })
  }
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null && !Array.isArray(value)

interface Form {
  data?: object
  /** Its page loads it first, and then calls `begin`. */
  isLate?: boolean
}

/**
 * The same for a form, which begins with its page, and with each new `data`: what differs from it is unsaved, and stands
 * in the form again when its member comes back.
 */
export function useUnsavedForm(page: () => string, form: Form, secrets?: string[]) {
  /** As texts, by field; none until the form is there. */
  let stored: ReturnType<typeof textsOf> | undefined

  function changes() {
    if (!form.data || !stored) return
    const changed = Object.entries(form.data).filter(([field, value]) => JSON.stringify(value) !== stored!.get(field))
    return changed.length ? Object.fromEntries(changed) : undefined
  }
  const { takeBack, saved, ...ways } = useUnsaved(page, changes, secrets)

  const note = () => (stored = form.data && textsOf(form.data))

  function begin() {
    note()
    if (form.data) fill(form.data, takeBack() ?? {})
  }
  watch(() => form.data, begin, { flush: 'sync' })
  onShow(() => {
    if (!stored && !form.isLate) begin()
  })

  return {
    ...ways,
    begin,
    saved() {
      note()
      saved()
    },
  }
}
