import { get, post } from '../endpoint'

export const writeOff = {
  orderVerific: get('write_off/find'),
  orderCartInfo: get('write_off/goods'),
  orderWriteOff: post('write_off/submit'),
}
