import { onScopeDispose, reactive, ref, shallowRef } from 'vue'
import { takeAnyFailure, type ApiFailure } from '@/api/failure'
import { drawn } from '@/platform/frame'
import { useRecovery } from './useRecovery'

/**
 * The record that a page is about. The screen keeps the last one until a newer has arrived, and shows
 * a failure in its place; `RecordState` draws all of that.
 */
export function useRecord<Data extends object, Key = void>(
  fetch: (key: Key) => Promise<Data | undefined>,
  /** Runs each time that a record has reached the screen. */
  shown: (data: Data) => void = () => {},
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
  async function load(key: Key) {
    const mine = ++newest
    const isAwaited = () => mine === newest && !left
    wanted = key
    failure.value = undefined
    loading.value = true
    try {
      const answer = await fetch(key)
      await frame
      if (!isAwaited()) return false
      missing.value = !answer
      data.value = answer
      if (answer) shown(answer)
      return Boolean(answer)
    } catch (error) {
      const taken = takeAnyFailure(error)
      if (isAwaited()) failure.value = taken
      return false
    } finally {
      if (isAwaited()) loading.value = false
    }
  }

  const retry = () => load(wanted)
  useRecovery(() => failure.value, retry)

  return reactive({ data, failure, loading, missing, load, retry })
}

/** As the components that draw it need it. */
export type RecordOf<Data extends object> = Pick<
  ReturnType<typeof useRecord<Data>>,
  'data' | 'failure' | 'loading' | 'missing' | 'retry'
>
