import { attempt, type Outcome } from './outcome'

/** Done only when the call has been placed. */
export async function placeCall(phoneNumber: string): Promise<Outcome> {
  if (uni.getSystemInfoSync().platform !== 'ios') {
    const choice = await attempt(() => uni.showActionSheet({ itemList: [phoneNumber, '呼叫'] }))
    if (choice.state !== 'done') return choice
  }
  return attempt(() => uni.makePhoneCall({ phoneNumber }))
}
