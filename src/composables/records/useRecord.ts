import { onScopeDispose, reactive, ref, shallowRef } from 'vue'
import { isLoginMissing, takeAnyFailure, type ApiFailure } from '@/api/failure'
import { noteTopPage } from '@/navigation/navigate'
import { drawn } from '@/platform/frame'
import { toast } from '@/screen/feedback'
import { useRecovery } from './useRecovery'

/**
 * The record that a page is about. `load` asks for another one (a new id, day or filter): the last goes at
 * once, and a failure stands in its place. `renew` asks for the same one again, which stays until the answer;
 * the user is told when none comes. With a key that may be the same or another it does the one or the other.
 * `RecordState` draws all of that.
 */
export function useRecord<Data, Key = void>(
  fetch: (key: Key) => Promise<Data | null | undefined>,
  /** Runs each time that a record has reached the screen. */
  shown: (data: Data) => void = () => {},
  /** Hears why the same record could not be renewed. */
  tell: (notice: string) => void = toast,
) {
  const data = shallowRef<Data>()
  const failure = shallowRef<ApiFailure>()
  const loading = ref(false)
  /** The server has answered that there is none. */
  const missing = ref(false)
  /** A record that comes at once doesn't hold up the page around it. */
  const frame = drawn()
  let newest = 0
  let left = false
  let wanted: Key
  onScopeDispose(() => (left = true))

  /** Resolves to whether the record reached the screen: not when it failed, came late or the page was left. */
  async function request(key: Key) {
    const mine = ++newest
    const isAwaited = () => mine === newest && !left
    const isOnTop = noteTopPage()
    wanted = key
    failure.value = undefined
    loading.value = true
    try {
      const answer = (await fetch(key)) ?? undefined
      await frame
      if (!isAwaited()) return false
      missing.value = answer === undefined
      data.value = answer
      if (answer !== undefined) shown(answer)
      return !missing.value
    } catch (error) {
      const taken = takeAnyFailure(error)
      if (!isAwaited()) return false
      failure.value = taken
      if (data.value !== undefined && !isLoginMissing(taken.code) && isOnTop()) tell(taken.message)
      return false
    } finally {
      if (isAwaited()) loading.value = false
    }
  }

  function load(key: Key) {
    data.value = undefined
    missing.value = false
    return request(key)
  }

  const renew = (key = wanted) => (JSON.stringify(key) === JSON.stringify(wanted) ? request(key) : load(key))
  useRecovery(
    () => failure.value,
    () => renew(),
  )

  /** For a tap that needs what was asked for last: what didn't come is asked for again, for the next tap. */
  function isReady() {
    if (failure.value) renew()
    return data.value !== undefined && !loading.value
  }

  return reactive({ data, failure, loading, missing, load, renew, isReady })
}

/** The same for what stands beside a record or a list, whose failures are nobody's news. */
export const useSideRecord = <Data, Key = void>(fetch: (key: Key) => Promise<Data | undefined>, shown?: (data: Data) => void) =>
  useRecord(fetch, shown, () => {})

/** As the components that draw it need it. */
export interface RecordOf<Data extends object> extends Pick<
  ReturnType<typeof useRecord<Data>>,
  'data' | 'failure' | 'loading' | 'missing'
> {
  renew: () => unknown
}
