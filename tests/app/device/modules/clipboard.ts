import type { Device } from '../device'

export function clipboard(device: Device) {
  let text = ''
  return {
    setString: (data: string) => void (text = data),
    getString: (then: (answer: object) => void) => device.answer(then, { result: 'success', data: text }),
  }
}
