import type { Random } from '../core/random'

const banks = ['中国工商银行', '中国建设银行', '中国农业银行', '中国银行', '交通银行', '中国邮政储蓄银行']

// Cards for tests begin like this.
const PREFIX = '620000'

/** The last digit makes the sum of the others, every second one doubled, a multiple of ten. */
const luhnSum = (number: string) =>
  [...number].reverse().reduce((sum, digit, index) => {
    const value = Number(digit) * ((index % 2) + 1)
    return sum + (value > 9 ? value - 9 : value)
  }, 0)

export const isBankCard = (number: string) => /^\d{16,19}$/.test(number) && luhnSum(number) % 10 === 0

export function inventBankCard(random: Random, city: string) {
  const digits = PREFIX + random.int(100_000, 999_999) + random.int(100_000, 999_999)
  const bank = random.pick(banks)
  return {
    bank,
    branch: `${bank}${city.replace(/市$/, '')}分行`,
    number: digits + ((10 - (luhnSum(`${digits}0`) % 10)) % 10),
  }
}
