import { onBackPress, onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { inject, nextTick, onScopeDispose, provide, watch, type InjectionKey } from 'vue'
import { onFate } from '@/api/lostAnswers'
import { confirm, toast } from '@/utils/feedback'
import { isCovered } from '@/utils/layers'
import { withLoading } from '@/utils/loading'
import { isLeaving, leavePages, noteTopPage } from '@/utils/navigate'
import { keepTyped, presentUser } from '@/utils/user'
import { isUploading } from './uploadsUnderWay'
import { followSight } from './useInSight'
import { useLeave } from './useLeave'

/** Of an ID card and a bank card, in whatever form they stand. */
const cardSecrets = [
  'personal_id', 'personal_id_face', 'personal_id_back', 'validPeriod', 'issueAuthority', 'birthDate', 'bank_card_number',
]

/** As the phone may keep it: secret texts are empty, however deep they lie. */
const withoutSecrets = (input: object, secrets: string[]): object =>
  JSON.parse(JSON.stringify(input, (field, value) => {
    if (!secrets.includes(field)) return value
    return typeof value === 'string' ? '' : undefined
  }))

/** Once for all that a page holds. */
let question: Promise<boolean> | undefined
const askToLeave = (why = '内容尚未保存') =>
  (question ??= confirm({ content: `${why}，确定要离开吗？` }).finally(() => (question = undefined)))

/** The page asks by itself. */
const asksToLeave: InjectionKey<boolean> = Symbol()

/** Asks before files are lost that are still on their way; `useUnsaved` sees to those of its page. */
export function useUnsavedFiles() {
  if (inject(asksToLeave, false)) return
  let left = false
  async function leave() {
    const isOnTop = noteTopPage()
    left = (await askToLeave()) && isOnTop()
    if (left) leavePages()
  }
  onBackPress(() => {
    if (left || isCovered() || !isUploading()) return false
    leave()
    return true
  })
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
  const user = presentUser()
  const leadOn = useLeave()
  let ownSending: Promise<boolean> | undefined
  const isInSight = followSight()
  /** What was sent: the answer got lost, or the user has looked up at the server how it stands. */
  const sent = { lost: '', seen: '' }
  const isSent = (fate: keyof typeof sent) => JSON.stringify(input()) === sent[fate]
  const unsavedInput = () => (isSent('seen') ? undefined : input())
  const hasUnsaved = () => Boolean(unsavedInput()) || isUploading()
  provide(asksToLeave, true)
  onScopeDispose(onFate((fate) => isInSight.value && (sent[fate] = JSON.stringify(input() ?? ''))))

  function forget() {
    user.begun.delete(page())
    user.typed.delete(page())
  }
  function drop() {
    forget()
    keepTyped()
  }

  /** Leaves behind what there is to lose. */
  function keep() {
    const unsent = left ? undefined : unsavedInput()
    if (!unsent) return void (begun && drop())
    user.begun.set(page(), unsent)
    user.typed.set(page(), withoutSecrets(unsent, [...cardSecrets, ...secrets]))
    keepTyped()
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
    if (!hasUnsaved() || (await askToLeave(isSent('lost') ? '上次提交没有收到回应，可能已经成功' : undefined))) close(go)
  }

  function sending(outcome: Promise<boolean>) {
    const name = page()
    ownSending = outcome
    user.sending.set(name, outcome)
    outcome.finally(() => user.sending.get(name) === outcome && user.sending.delete(name))
  }

  /** Who left while it was being sent, and is back before the answer, must not send the same again. */
  async function awaitEarlier() {
    const earlier = user.sending.get(page())
    if (!earlier || earlier === ownSending) return
    // By then the page can draw the overlay.
    await nextTick()
    if (!(await withLoading('提交中', () => earlier))) return
    toast('上次提交已成功')
    leadOn(0, close)
  }

  onBackPress(() => {
    if (left || isCovered() || !hasUnsaved()) return false
    leave()
    return true
  })
  onHide(keep)
  // The page itself holds it again.
  onShow(() => begun && forget())
  onUnload(() => {
    keep()
    left = true
  })

  return {
    leave,
    close,
    sending,
    /** The server has it: nothing waits here, even if the page was left meanwhile. */
    saved: drop,
    /** What was left behind here the last time, once. */
    takeBack() {
      begun = true
      const unsent = left ? undefined : ((user.begun.get(page()) ?? user.typed.get(page())) as Input | undefined)
      forget()
      awaitEarlier()
      return unsent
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

/**
 * The same for a form, which begins with each new `data`: what differs from it is unsaved, and stands in the form again
 * when its member comes back. A form that is there before its page has loaded needs a call of `begin`.
 */
export function useUnsavedForm(page: () => string, form: { data?: object }, secrets?: string[]) {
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

  return {
    ...ways,
    begin,
    saved() {
      note()
      saved()
    },
  }
}
