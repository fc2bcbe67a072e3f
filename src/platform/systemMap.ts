import { attempt, type Outcome } from './outcome'
import type { Point } from './position'

export interface Place extends Point {
  name: string
  address: string
}

export const openSystemMap = (place: Place): Promise<Outcome> => attempt(() => uni.openLocation(place))
