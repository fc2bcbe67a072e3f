import type { Device } from '../device'

interface Request {
  url: string
  method: string
  headers: Record<string, string>
  body?: string
}

/** What `uni.request` sends its requests with. */
export const stream = (device: Device) => ({
  async fetch({ url, ...request }: Request, then: (response: object) => void) {
    const response = await device.network.send(url, request)
    if (!response) return device.answer(then, { ok: false, status: -1, errorMsg: 'connect error' })
    const { status, headers, body } = response
    device.answer(then, { ok: status < 300, status, headers, data: body.toString() })
  },
})
