import { pickOnAndroid } from './androidDocuments'
import { pickOnIos } from './iosDocuments'
import { attempt, type Outcome } from './outcome'
import type { PickedFile } from './pictures'

/** Files of any kind, from the device's own file manager. */
export const pickDocuments = (count: number): Promise<Outcome<PickedFile[]>> =>
  attempt(() => (uni.getSystemInfoSync().platform === 'ios' ? pickOnIos() : pickOnAndroid(count)))
