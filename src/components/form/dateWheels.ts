import dayjs from 'dayjs'

export type DateMode = 'year' | 'month' | 'date' | 'time' | 'minute' | 'second'

export const dateFormats: Record<DateMode, string> = {
  year: 'YYYY',
  month: 'YYYY-MM',
  date: 'YYYY-MM-DD',
  time: 'HH:mm',
  minute: 'YYYY-MM-DD HH:mm',
  second: 'YYYY-MM-DD HH:mm:ss',
}

type Unit = 'year' | 'month' | 'day' | 'hour' | 'minute' | 'second'
const units: Record<DateMode, Unit[]> = {
  year: ['year'],
  month: ['year', 'month'],
  date: ['year', 'month', 'day'],
  time: ['hour', 'minute'],
  minute: ['year', 'month', 'day', 'hour', 'minute'],
  second: ['year', 'month', 'day', 'hour', 'minute', 'second'],
}
const names: Record<Unit, string> = { year: '年', month: '月', day: '日', hour: '时', minute: '分', second: '秒' }

/** The numbers on each wheel; the days are those of the chosen month. */
function numbersOf(unit: Unit, [first, last]: [number, number], [year, month]: number[]) {
  const ranges: Record<Unit, [number, number]> = {
    year: [first, last],
    month: [1, 12],
    day: [1, dayjs(new Date(year!, month! - 1)).daysInMonth()],
    hour: [0, 23],
    minute: [0, 59],
    second: [0, 59],
  }
  const [from, to] = ranges[unit]
  return Array.from({ length: to - from + 1 }, (_, index) => from + index)
}

const pad = (number: number) => String(number).padStart(2, '0')

/** A date as places on wheels, and back. `years` are the first and the last that can be chosen. */
export function dateWheels(mode: DateMode, years: [number, number]) {
  const columnsAt = (numbers: number[]) => units[mode].map((unit) => numbersOf(unit, years, numbers))

  /** Numbers that no wheel has, such as the 31st of a shorter month, give way to the nearest. */
  function numbersAt(places: number[]) {
    const numbers: number[] = []
    for (const [column, place] of places.entries()) {
      const wheel = numbersOf(units[mode][column]!, years, numbers)
      numbers.push(wheel[Math.min(place, wheel.length - 1)]!)
    }
    return numbers
  }

  return {
    columns: (places: number[]) =>
      columnsAt(numbersAt(places)).map((wheel, column) => wheel.map((number) => pad(number) + names[units[mode][column]!])),

    placesOf(text: string) {
      const found = (text || dayjs().format(dateFormats[mode])).match(/\d+/g)?.map(Number) ?? []
      return columnsAt(found).map((wheel, column) => {
        const nearest = Math.min(Math.max(found[column] ?? 0, wheel[0]!), wheel.at(-1)!)
        return wheel.indexOf(nearest)
      })
    },

    textAt(places: number[]) {
      const [a, b, c, d, e, f] = numbersAt(places).map(pad)
      return {
        year: String(a),
        month: `${a}-${b}`,
        date: `${a}-${b}-${c}`,
        time: `${a}:${b}`,
        minute: `${a}-${b}-${c} ${d}:${e}`,
        second: `${a}-${b}-${c} ${d}:${e}:${f}`,
      }[mode]
    },
  }
}
