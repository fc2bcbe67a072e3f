import { ApiFailure, LOGIN_ENDED, tellUnlessTaken } from '@/api/failure'
import { useAppStore } from '@/store/app'
import { toast } from '@/utils/feedback'
import type { MallResponse } from './request'

const NO_ANSWER = 1

function codeOf(status = 0) {
  if (!useAppStore().token) return LOGIN_ENDED
  return status === NO_ANSWER ? 0 : status
}

/** Lets a call to the mall fail as one to the platform does. */
export const failingAsApi = <Answer>(call: Promise<Answer>) =>
  call.catch((refusal: string | Partial<MallResponse>) => {
    const { msg, status } = typeof refusal === 'string' ? { msg: refusal } : refusal
    const code = codeOf(status)
    const failure = new ApiFailure(code, msg || '请求失败，请重试', null, code !== LOGIN_ENDED)
    tellUnlessTaken(failure, () => toast(failure.message))
    throw failure
  })
