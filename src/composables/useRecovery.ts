import { watch } from 'vue'
import { LOGIN_CHANGED, LOGIN_ENDED, type ApiFailure } from '@/api/failure'
import { logins } from '@/app/session'
import { useIndexStore } from '@/store/indexStore'
import { noteOwner } from '@/utils/user'

const NO_ANSWER = 0

/** Tries again by itself what failed without a network once there is one, and what failed without a login after it. */
export function useRecovery(failure: () => ApiFailure | undefined, retry: () => void) {
  const index = useIndexStore()
  const isForeign = noteOwner()
  const retryAfter = (code: number) => failure()?.code === code && !isForeign() && retry()
  watch(() => index.isNet, (isNet) => isNet && retryAfter(NO_ANSWER))
  watch(logins, () => retryAfter(LOGIN_ENDED))
  watch(failure, () => retryAfter(LOGIN_CHANGED))
}
