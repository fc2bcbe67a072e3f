/** "mix" draws the first series as columns, the others as lines; each has an axis of its own. */
export type ChartKind = 'column' | 'line' | 'mix'

interface Series {
  name: string
  data: number[]
}

/** Writes a value of a series out. */
export type Format = (value: number, series: string) => string

/** Pixels: a letter below the chart, the space between two labels, and the words beside it. */
const LETTER = 6.5
const SPACE = 8
const BESIDE = 66
const MOST_IN_VIEW = 6

/** How many categories a chart of this width shows at once, with room for their names; the others scroll. */
export function inView(categories: string[], width: number) {
  const longest = Math.max(...categories.map((name) => name.length))
  return Math.min(MOST_IN_VIEW, Math.floor((width - BESIDE) / (longest * LETTER + SPACE)))
}

const BLUE = '#0658e5'
const ORANGE = '#ff8d1a'
const TEXT = '#5c6673'
const LINE = '#eef0f3'

const looks = {
  column: { type: 'group', width: 20, seriesGap: 2, barBorderRadius: [4, 4, 0, 0], activeBgColor: '#000000', activeBgOpacity: 0.08 },
  line: { type: 'curve', width: 2, activeType: 'solid', animation: 'horizontal' },
  mix: { column: { width: 20, barBorderRadius: [4, 4, 0, 0] }, line: { width: 2 } },
}

const steps = [1, 2, 5, 10]

function roundStep(rough: number) {
  const unit = 10 ** Math.floor(Math.log10(rough))
  return Math.max(1, steps.find((each) => each * unit >= rough)! * unit)
}

/** An axis from 0 in about five round steps. */
export function axisFor(highest: number) {
  const step = roundStep(Math.max(highest, 1) / 5)
  const splitNumber = Math.max(1, Math.ceil(highest / step))
  return { splitNumber, max: splitNumber * step }
}

const highestOf = (series: Series[]) => Math.max(0, ...series.flatMap(({ data }) => data))

export const seriesFor = (kind: ChartKind, series: Series[]) =>
  series.map((each, index) => (kind === 'mix' ? { ...each, index, type: index ? 'line' : 'column' } : { ...each }))

/** The chart package's options for a chart of this kind, in the shop's colour if it has one. */
export function chartLook(kind: ChartKind, series: Series[], itemCount: number, format: Format, colour = BLUE) {
  const [first, ...others] = kind === 'mix' ? series.map((each) => [each]) : [series]
  const { splitNumber, max } = axisFor(highestOf(first!))
  // Steps of one height for all axes.
  const highest = [max, ...others.map((each) => roundStep(Math.max(highestOf(each), 1) / splitNumber) * splitNumber)]
  return {
    type: kind,
    color: [colour, ORANGE],
    background: '#FFFFFF',
    fontColor: TEXT,
    fontSize: 12,
    padding: [8, 4, 4, 4],
    animation: true,
    duration: 500,
    dataLabel: false,
    dataPointShape: kind === 'line',
    enableScroll: series[0]!.data.length > itemCount,
    legend: { position: 'top', float: 'right', fontSize: 12, fontColor: TEXT },
    xAxis: {
      axisLine: false,
      disableGrid: true,
      fontSize: 12,
      fontColor: TEXT,
      itemCount,
      scrollShow: true,
      scrollAlign: 'right',
      scrollColor: '#c3cad6',
      scrollBackgroundColor: LINE,
    },
    yAxis: {
      splitNumber,
      gridType: 'dash',
      dashLength: 2,
      gridColor: LINE,
      data: highest.map((top, index) => ({
        min: 0,
        max: top,
        position: index ? 'right' : 'left',
        axisLine: false,
        fontColor: TEXT,
        fontSize: 12,
        formatter: (value: number) => format(value, series[index]!.name),
      })),
    },
    extra: {
      [kind]: looks[kind],
      tooltip: {
        showCategory: true,
        showArrow: false,
        borderRadius: 6,
        boxPadding: 5,
        bgColor: '#1d2129',
        bgOpacity: 0.86,
        fontSize: 12,
        gridType: 'dash',
        gridColor: TEXT,
      },
    },
  }
}
