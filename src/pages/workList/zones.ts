import type { IconName } from '@/components/icons'
import { SUBCONTRACT_ZONE, URGENT_ZONE } from './boardQuery'

/** A shortcut over the list: urgent posts, subcontract offers, or a recommended work type. */
export interface Zone {
  id: number | string
  name: string
  /** Address of its picture; the fixed zones have a drawn symbol. */
  icon: string
  symbol?: IconName
  hot?: boolean
}

export const fixedZones: Zone[] = [
  { id: URGENT_ZONE, name: '急招专区', icon: '', symbol: 'lightning', hot: true },
  { id: SUBCONTRACT_ZONE, name: '分包专区', icon: '', symbol: 'house' },
]
