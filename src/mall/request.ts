import type { ApiResponse } from '@/api/endpoint'
import { ApiFailure, FAILED, inPassing, MALL_LOGIN_ENDED, refuseLate, SERVER_TROUBLE, tellUnlessTaken } from '@/api/failure'
import { tellFailure } from '@/api/renewals'
import { withoutEmpty } from '@/api/request'
import { config } from '@/config'
import { inflate } from '@/platform/inflate'
import { confirm } from '@/screen/feedback'
import { writeStored } from '@/storage/storage'
import { useMallLoginStore } from '@/store/mallLogin'
import { noteServerTime } from '@/utils/time'
import type { MallEndpoint } from './endpoint'
import { toLogin } from './login'

/** Body of every answer of the mall. */
interface Envelope {
  status: number | string
  msg?: string
  data?: unknown
  /** 1: `data` is a compressed JSON text. */
  gzde?: number | string
}

const SUCCESS = 200
const LOGIN_STATES = [410000, 410001, 410002]
const NOTICE = 410010
const BEING_CHECKED = 410020

/**
 * Asks the mall's server, and ends as calls to the platform do: resolves on success alone, every other outcome
 * rejects with an `ApiFailure` in the server's own words.
 */
export async function request(endpoint: MallEndpoint, data: object = {}): Promise<ApiResponse> {
  const { method, path, guest } = endpoint
  const { token } = useMallLoginStore()
  if (!token && !guest) return needLogin()

  const answer = await send(method, path, data, token)
  refuseLate(token, useMallLoginStore().token, LOGIN_STATES.includes(answer?.status ?? 0))
  if (!answer) throw tellUnlessTaken(new ApiFailure(0, FAILED), tellFailure)
  const { status, msg = '', data: result } = answer
  if (status === SUCCESS) return { code: SUCCESS, message: msg, result }

  if (LOGIN_STATES.includes(status)) {
    if (!guest) return needLogin()
    useMallLoginStore().logout()
    // Visitors may ask this, too.
    if (token) return request(endpoint, data)
  }
  if (status === NOTICE || status === BEING_CHECKED) {
    if (status === BEING_CHECKED) writeStored('authIng', true)
    confirm({ title: '提示', content: msg, notice: true, confirmText: '我知道了' })
    throw new ApiFailure(status, msg)
  }
  throw inPassing(new ApiFailure(status, msg || '系统错误', result))
}

function needLogin(): never {
  toLogin()
  throw new ApiFailure(MALL_LOGIN_ENDED, '未登录')
}

/** Nothing when no answer came, or none that can be read. */
async function send(method: MallEndpoint['method'], path: string, data: object, token: string) {
  const sent = Date.now()
  try {
    const {
      statusCode,
      data: answer,
      header,
    } = await uni.request({
      url: `${config.HTTP_REQUEST_URL}api/${path}`,
      method,
      header: { ...config.HEADER, ...(token && { [config.TOKENNAME]: `Bearer ${token}`, 'Form-type': 'routine' }) },
      data: withoutEmpty(data),
    })
    noteServerTime(header?.Date ?? header?.date, sent)
    // A gateway may answer in words of its own that the server hasn't.
    if (statusCode >= SERVER_TROUBLE || !answer || typeof answer !== 'object') return
    const { status, msg, data: result } = await unpack(answer as Envelope)
    return Number.isNaN(Number(status)) ? undefined : { status: Number(status), msg, data: result }
  } catch {
    return undefined
  }
}

async function unpack(answer: Envelope): Promise<Envelope> {
  if (Number(answer.gzde) !== 1 || !answer.data) return answer
  const text = await inflate(new Uint8Array(uni.base64ToArrayBuffer(answer.data as string)))
  try {
    return { ...answer, data: JSON.parse(text) }
  } catch {
    return { ...answer, data: text }
  }
}
