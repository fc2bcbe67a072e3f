import { md5 } from 'js-md5'
import { config } from '@/config'
import { confirm, toast } from '@/screen/feedback'
import { hideLoading } from '@/screen/loading'
import { readStored } from '@/storage/storage'
import type { ApiResponse, Method } from './endpoint'
import { ApiFailure, FAILED, LOGIN_ENDED, refuseLate, SERVER_TROUBLE, tellUnlessTaken } from './failure'
import { tellFailure } from './renewals'

/** Nothing is said about the answers of these, whatever their message. */
const quietPaths = new Set([
  'signservice/performanceAnalysis',
  'signservice/riskList',
  'job_activity_share/login_activity',
  'job_activity_share/complete_activity',
  'job_activity_share/continuous_completion_7d',
])

/** Callers of these end the loading overlay themselves, once they have an answer. */
const keepLoadingPaths = new Set(['payment/getBidPayState', 'Index/site_name', 'cooperate/get_order_pay_info'])

/** The server's own words, whatever the HTTP status. */
const plainCodes = new Set([100, 221])

type Fields = Record<string, unknown>
type RequestError = { errMsg?: string; errno?: number; errCode?: number }

let bearer = () => ''
let sessionExpired = () => {}

/** Names the source of the mall token, which every request carries beside the login token. */
export function setBearer(token: () => string) {
  bearer = token
}

/** Names what happens when the server says that the login has ended. */
export function onSessionExpired(listener: () => void) {
  sessionExpired = listener
}

interface Options {
  /** For work behind the user's back: shows nothing and leaves the loading overlay alone. */
  background?: boolean
}

/**
 * Resolves with code 200 alone; every other outcome rejects with an `ApiFailure`. So does an answer that comes
 * when its login is gone, unless the caller has named the token.
 */
export async function request(method: Method, path: string, data: object = {}, { background = false }: Options = {}): Promise<ApiResponse> {
  const fields: Fields = { ...data }
  const isNamed = Boolean(fields.token)
  fields.token ||= readStored('token')

  const outcome = await send(method, path, fields)
  const { status, body } = outcome
  const answered = status === 200 && body
  if (body?.code === LOGIN_ENDED) endSession(fields.token)
  if (!background && !(answered && keepLoadingPaths.has(path))) hideLoading()
  if (!isNamed) refuseLate(String(fields.token ?? ''), readStored('token') ?? '', body?.code === LOGIN_ENDED)

  const notice = background ? undefined : noticeOf(path, outcome)
  if (answered && body.code === 200) {
    notice?.()
    return body
  }
  const unclear = !outcome.unsent && !(body && (status < SERVER_TROUBLE || plainCodes.has(body.code)))
  const failure = new ApiFailure(body?.code ?? 0, body?.message || FAILED, body?.result, Boolean(notice), unclear)
  if (notice) tellUnlessTaken(failure, notice)
  throw failure
}

interface Outcome {
  /** 0 when no answer came. */
  status: number
  body?: ApiResponse
  /** There was no network. */
  unsent?: boolean
}

async function send(method: Method, path: string, fields: Fields): Promise<Outcome> {
  const token = bearer()
  try {
    const { statusCode, data } = await uni.request({
      url: `${config.BASE_URL}mobile/${path}`,
      method,
      header: { vlkey: signature(), [config.TOKENNAME]: token && `Bearer ${token}` },
      data: method === 'GET' ? withoutEmpty(fields) : fields,
    })
    return { status: statusCode, body: readBody(data) }
  } catch (error) {
    return { status: 0, unsent: isOffline(error as RequestError) }
  }
}

/** The seconds of now and the suffix shared with the server, digested. */
function signature() {
  return md5(Math.floor(Date.now() / 1000) + config.SIGN_SUFFIX)
}

/** The platforms write null and undefined into an address as text. */
export const withoutEmpty = (fields: object) => Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null))

function isOffline({ errMsg = '', errno, errCode }: RequestError) {
  return errMsg.includes('1009') || (errno ?? errCode) === 600001
}

function readBody(answer: unknown): ApiResponse | undefined {
  if (typeof answer !== 'object' || answer === null || !('code' in answer)) return
  const body = answer as ApiResponse
  return { ...body, code: Number(body.code), message: body.message ?? '' }
}

/** A late answer to the token of an earlier login leaves the present one alone. */
function endSession(sentToken: unknown) {
  const token = readStored('token')
  if (!token || token === sentToken) sessionExpired()
}

/** What the user is told of an outcome, if anything. */
function noticeOf(path: string, { status, body, unsent }: Outcome) {
  if (unsent) return
  if (status === 200 && body) {
    const { code, message } = body
    if (!message || quietPaths.has(path)) return
    // A dialog would wait below the login page, and still be there for who comes back from it.
    return () => (code === LOGIN_ENDED ? toast(message, 3000) : showMessage(message))
  }
  if (body?.code === LOGIN_ENDED) return
  if (body && plainCodes.has(body.code)) return () => toast(body.message || FAILED, 3000)
  return tellFailure
}

function showMessage(message: string) {
  if (message.length < 10) toast(message, 3000)
  else confirm({ content: message, notice: true })
}
