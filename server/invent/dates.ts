import type { Random } from '../core/random'

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** A day like "2015-03-08", in one of the years from `first` to `last`. */
export const inventDate = (random: Random, first: number, last: number) =>
  `${random.int(first, last)}-${twoDigits(random.int(1, 12))}-${twoDigits(random.int(1, 28))}`
