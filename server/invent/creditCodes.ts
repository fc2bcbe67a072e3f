import type { Random } from '../core/random'
import { districtCode } from './spots'

const signs = '0123456789ABCDEFGHJKLMNPQRTUWXY'
const weights = [1, 3, 9, 27, 19, 26, 16, 17, 20, 29, 25, 13, 8, 24, 10, 30, 28]

const checkSign = (code: string) =>
  signs[(31 - (weights.reduce((sum, weight, index) => sum + weight * signs.indexOf(code.charAt(index)), 0) % 31)) % 31]

export const isCreditCode = (code: string) => /^[0-9A-HJ-NP-RTUWXY]{18}$/.test(code) && checkSign(code) === code[17]

/** The unified social credit code of a company in this city. */
export function inventCreditCode(random: Random, city: string) {
  const code = `91${districtCode(random, city)}MA${random.int(1_000_000, 9_999_999)}`
  return code + checkSign(code)
}
