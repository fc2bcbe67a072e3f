import { onBackPress, onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { nextTick, provide, watch } from 'vue'
import { doubtAbout } from '@/api/doubts'
import type { LostAnswer } from '@/api/lostAnswers'
import { useLeave } from '@/composables/page/useLeave'
import { isUploading } from '@/composables/uploads/uploadsUnderWay'
import { isLeaving, leavePages } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { isCovered } from '@/screen/layers'
import { withLoading } from '@/screen/loading'
import { presentUser } from '@/storage/user'
import { leftBehind } from './leftBehind'
import { askToLeave, wayBack } from './useWayBack'

/** By then the page can ask. */
const SHOWN_MS = 300

/** Who left while it was being sent, and is back before the answer, must not send the same again. */
function useSending(page: () => string) {
  const { sending } = presentUser()
  let own: Promise<boolean> | undefined

  return {
    note(outcome: Promise<boolean>) {
      const name = page()
      own = outcome
      sending.set(name, outcome)
      outcome.finally(() => sending.get(name) === outcome && sending.delete(name))
    },
    /** Resolves to whether an earlier one has succeeded. */
    async awaitEarlier() {
      const earlier = sending.get(page())
      if (!earlier || earlier === own) return false
      // By then the page can draw the overlay.
      await nextTick()
      return withLoading('提交中', () => earlier)
    },
  }
}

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
  const sending = useSending(page)
  const doubt = doubtAbout(page)
  const leadOn = useLeave()
  const unsaved = () => (left ? undefined : input())
  const isAtRisk = () => Boolean(unsaved()) || isUploading()

  function keep() {
    const lost = unsaved()
    if (lost) behind.keep(lost)
    else if (begun) behind.drop()
  }

  function drop() {
    behind.drop()
    doubt.end()
  }

  /** Leaves without a question, unless the user has left by themselves. */
  function close(go: () => void = leavePages) {
    drop()
    if (left) return
    left = true
    go()
  }

  async function leave(go?: () => void) {
    if (isLeaving()) return
    // It waits until somebody knows whether it has arrived.
    if (doubt.isOpen()) return (go ?? leavePages)()
    if (!isAtRisk() || (await askToLeave())) close(go)
  }

  provide(wayBack, () => leave())

  function end() {
    toast('上次提交已成功')
    leadOn(0, close)
  }

  let settling: Promise<boolean> | undefined
  async function settle() {
    const outcome = await doubt.settle()
    if (outcome) end()
    return outcome === false
  }
  /** Resolves to whether the form is still to be sent, as far as an earlier try goes. */
  async function isToSend() {
    if (!settling && !doubt.isOpen()) return true
    return (settling ??= settle().finally(() => (settling = undefined)))
  }

  /** Of a doubt that is older than the page's return. */
  const settleEarlier = () => doubt.isOpen() && leadOn(SHOWN_MS, isToSend)

  async function lookBack() {
    if (await sending.awaitEarlier()) end()
    else settleEarlier()
  }

  onBackPress(() => {
    // A page may hold several inputs: once one of them leads away the others wait for their member.
    if (left || isLeaving() || isCovered() || doubt.isOpen() || !isAtRisk()) return false
    leave()
    return true
  })
  onHide(keep)
  onShow(() => {
    if (!begun) return
    // The page itself holds it again.
    behind.take()
    settleEarlier()
  })
  onUnload(() => {
    keep()
    left = true
  })

  return {
    leave,
    close,
    sending: sending.note,
    /** The server has it: nothing waits here, even if the page was left meanwhile. */
    saved: drop,
    doubt: {
      isToSend,
      takeOver({ doubt: own, find }: LostAnswer) {
        const sent = JSON.stringify(input())
        own.end()
        // What has changed since is something else.
        doubt.begin(find && (async () => (JSON.stringify(input()) === sent ? find() : undefined)))
      },
    },
    /** What was left behind here the last time, once. */
    takeBack() {
      begun = true
      const input = behind.take()
      lookBack()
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
