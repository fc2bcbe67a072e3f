export type ChartKind = 'column' | 'line'

/** More categories than fit on the screen scroll. */
const IN_VIEW = 6

const COLOURS = ['#0658e5', '#ff8d1a']
const TEXT = '#626d7a'
const LINE = '#eef0f3'

const looks = {
  column: { type: 'group', width: 20, seriesGap: 2, barBorderRadius: [4, 4, 0, 0], activeBgColor: '#000000', activeBgOpacity: 0.08 },
  line: { type: 'curve', width: 2, activeType: 'solid', animation: 'horizontal' },
}

const steps = [1, 2, 5, 10]

/** An axis from 0 in about five round steps. */
export function axisFor(highest: number) {
  const rough = Math.max(highest, 1) / 5
  const unit = 10 ** Math.floor(Math.log10(rough))
  const step = Math.max(1, steps.find((each) => each * unit >= rough)! * unit)
  const splitNumber = Math.max(1, Math.ceil(highest / step))
  return { splitNumber, max: splitNumber * step }
}

/** The chart package's options for a chart of this kind. */
export function chartLook(kind: ChartKind, series: { data: number[] }[], format: (value: number) => string) {
  const { splitNumber, max } = axisFor(Math.max(...series.flatMap(({ data }) => data)))
  const categoryCount = series[0]!.data.length
  return {
    type: kind,
    color: COLOURS,
    background: '#FFFFFF',
    fontColor: TEXT,
    fontSize: 11,
    padding: [8, 4, 4, 4],
    animation: true,
    duration: 500,
    dataLabel: false,
    dataPointShape: kind === 'line',
    enableScroll: categoryCount > IN_VIEW,
    legend: { position: 'top', float: 'right', fontSize: 11, fontColor: TEXT },
    xAxis: {
      axisLine: false,
      disableGrid: true,
      fontSize: 10,
      fontColor: TEXT,
      itemCount: IN_VIEW,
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
      data: [{ min: 0, max, axisLine: false, fontColor: TEXT, fontSize: 10, formatter: format }],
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
