/** The push service's plug-in for unit tests. */
export const EVENT = { NOTIFICATION_CLICKED: 'notification_clicked' }

/** Whose notices come to this device, as the service's server has it. */
export const service = { noticesOf: '', isOffline: false }

let id = ''
let isRegistered = false

type Then = (value?: string) => void

/** What fails says nothing. */
const answer = (then: Then, works: boolean, noticesOf: string) => {
  if (service.isOffline || !works) return
  service.noticesOf = noticesOf
  then()
}

export function setRegistrationID(own: string, then: Then) {
  id = own
  then()
}
export const registerPush = (_app: number, _key: string, then: Then) => answer(then, (isRegistered = !service.isOffline), id)
export const unRegisterPush = (then: Then) => answer(then, isRegistered, '')
