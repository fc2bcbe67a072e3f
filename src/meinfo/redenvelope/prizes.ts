import type { CashPrize } from '@/api/types/wallet'
import { formatMoney } from '@/utils/money'

const COLLECTABLE = ['WAIT_USER_CONFIRM', 'FAIL', 'unclaimed']

export const isCollectable = ({ state }: Pick<CashPrize, 'state'>) => COLLECTABLE.includes(state)

/** Yuan from fen, to the cent: 199 → "1.99", 200 → "2", 1 → "0.01"; nothing for an unknown sum. */
export const yuan = (fen: number | string | null | undefined) =>
  Number.isFinite(parseFloat(String(fen))) ? formatMoney(Math.round(Number(fen)) / 100) : undefined
