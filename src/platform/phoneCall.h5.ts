import { attempt, type Outcome } from './outcome'

export const placeCall = (phoneNumber: string): Promise<Outcome> => attempt(() => uni.makePhoneCall({ phoneNumber }))
