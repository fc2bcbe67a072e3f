import { attempt, type Outcome } from './outcome'

export const vibrate = (): Promise<Outcome> => attempt(() => uni.vibrateShort())
