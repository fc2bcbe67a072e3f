import { watch } from 'vue'
import { isLoginMissing, LOGIN_CHANGED, type ApiFailure } from '@/api/failure'
import { logins } from '@/app/session'
import { noteOwner } from '@/storage/user'
import { useStatusStore } from '@/store/status'

const NO_ANSWER = 0

/** Tries again by itself what failed without a network once there is one, and what failed without a login after it. */
export function useRecovery(failure: () => ApiFailure | undefined, retry: () => void) {
  const status = useStatusStore()
  const isForeign = noteOwner()
  const retryIf = (isOver: (code?: number) => boolean) => isOver(failure()?.code) && !isForeign() && retry()
  watch(
    () => status.isNet,
    (isNet) => isNet && retryIf((code) => code === NO_ANSWER),
  )
  watch(logins, () => retryIf(isLoginMissing))
  watch(failure, () => retryIf((code) => code === LOGIN_CHANGED))
}
