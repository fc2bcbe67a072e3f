import type { Loose } from '@/api/endpoint'
import { config } from '@/config'
import { inflate } from '@/platform/inflate'
import { useAppStore } from '@/store/app'
import { confirm } from '@/utils/feedback'
import { writeStored } from '@/utils/storage'
import { toLogin } from './login'

/** Body of every answer of the mall. */
export interface MallResponse<Data = Loose> {
  status: number
  msg: string
  data: Data
  /** 1: `data` is a compressed JSON text. */
  gzde?: number
}

interface Options {
  /** The request may go out without a mall login. */
  noAuth?: boolean
  /** The caller gets every answer, whatever its status. */
  noVerify?: boolean
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

const SUCCESS = 200
const LOGIN_ENDED = [410000, 410001, 410002]
const NOTICE = 410010
const BEING_CHECKED = 410020
const REFUSED = 403

async function request<Data = Loose>(
  method: Method,
  path: string,
  data: object = {},
  { noAuth = false, noVerify = false }: Options = {},
): Promise<MallResponse<Data>> {
  const { token } = useAppStore()
  if (!token && !noAuth) {
    toLogin()
    throw { msg: '未登录' }
  }
  const answer = await send(method, path, data, token)
  if (noVerify || answer.status === SUCCESS) return answer

  if (LOGIN_ENDED.includes(answer.status)) {
    // The answer to an earlier login's token says nothing about the present one.
    if (useAppStore().token === token) toLogin()
    throw answer
  }
  if (answer.status === NOTICE || answer.status === BEING_CHECKED) {
    if (answer.status === BEING_CHECKED) writeStored('authIng', true)
    confirm({ content: answer.msg, notice: true, confirmText: '我知道了' })
    return new Promise(() => {})
  }
  throw answer.status === REFUSED ? answer : answer.msg || '系统错误'
}

async function send(method: Method, path: string, data: object, token: string): Promise<MallResponse> {
  const bearer = token && { [config.TOKENNAME]: `Bearer ${token}` }
  const { data: answer } = await uni
    .request({
      url: `${config.HTTP_REQUEST_URL}api/${path}`,
      method,
      header: { ...config.HEADER, ...(bearer && { ...bearer, 'Form-type': 'routine' }) },
      data: { ...data, ...bearer },
    })
    .catch(() => {
      throw { msg: '请求失败', status: 1 }
    })
  return unpack((answer || {}) as MallResponse)
}

async function unpack(answer: MallResponse): Promise<MallResponse> {
  if (answer.gzde !== 1 || !answer.data) return answer
  const text = await inflate(new Uint8Array(uni.base64ToArrayBuffer(answer.data)))
  try {
    return { ...answer, data: JSON.parse(text) }
  } catch {
    return { ...answer, data: text }
  }
}

const by =
  (method: Method) =>
  <Data = Loose>(path: string, data?: object, options?: Options) =>
    request<Data>(method, path, data, options)

/** The mall's server: `mallRequest.get('product/detail/7')`. Failures reject with a text, or a record with `msg`. */
export const mallRequest = { get: by('GET'), post: by('POST'), put: by('PUT'), delete: by('DELETE') }
