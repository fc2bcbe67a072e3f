import type { CashPrize, CashPrizes } from '@/api/types/wallet'

export const noPrizes: CashPrizes = { data: [], wait_num: 0, wait_money: 0, total_money: 0 }

const COLLECTABLE = ['WAIT_USER_CONFIRM', 'FAIL', 'unclaimed']

export const isCollectable = ({ state }: Pick<CashPrize, 'state'>) => COLLECTABLE.includes(state)

/** Yuan from fen, to the cent: 199 → "1.99", 200 → "2", 1 → "0.01". */
export const yuan = (fen: number | string | undefined) => String(Math.round(Number(fen) || 0) / 100)
