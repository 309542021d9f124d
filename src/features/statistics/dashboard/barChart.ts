import type { ChartOption } from '@/components/charts'

interface Bars {
  name: string
  values: number[]
}

interface Options {
  labels: string[]
  bars: Bars[]
  /** The sum of the values; without it the chart scales itself. */
  total?: number
  /** What stands behind a value when its bar is tapped. */
  unit?: string
  barWidth?: string
}

export const barColors = ['#08a283', '#fda57e']

/** Twelve rows are the months of a year, all else the days of a month. */
export const periodLabels = (rows: { date: number }[]) =>
  rows.map(({ date }) => `${date}${rows.length === 12 ? '月' : '日'}`)

/** Leaves room above the highest bar, and cuts off some of what all bars have, but never a whole bar. */
export function barAxis(values: number[], total: number) {
  const highest = Math.max(0, ...values)
  const max = Math.ceil(1.2 * highest) || 20
  const min = highest && Math.floor(0.8 * Math.min(...values))
  // Similar bars make a short axis, which needs steps, too.
  const half = Math.max(1, Math.floor((max - min) / 2))
  return { max, min, interval: Math.min(Math.ceil((1.2 * total) / 10) || 5, half) }
}

export const barLabel = (value: number) => (value > 100 ? '99+' : String(value || ''))

/** The part of the bars that is in view at first: it reaches to the latest one that is not zero. */
function windowOf({ length }: string[], bars: Bars[]) {
  const size = length === 12 ? 50 : 20
  const latest = Math.max(...bars.map(({ values }) => values.findLastIndex(Boolean)))
  const end = Math.max(size, (100 * latest) / (length - 1))
  return { start: end - size, end, zoomLock: true }
}

/** The axis ends above its last step; a line and a number there would crowd that step. */
function valueAxis(bars: Bars[], total: number) {
  const values = bars.flatMap((bar) => bar.values)
  const axis = barAxis(values, total)
  const endsOnStep = (axis.max - axis.min) % axis.interval === 0
  return {
    ...axis,
    axisLabel: { showMaxLabel: endsOnStep },
    splitLine: { showMaxLine: endsOnStep, lineStyle: { type: 'dashed' } },
  } as const
}

/** A part of the bars is in view; a finger moves on to the others, and a thin bar below tells where it is. */
export const barChart = ({ labels, bars, total, unit = '', barWidth }: Options): ChartOption => ({
  animation: false,
  grid: { top: 20, bottom: 30, left: '8%', right: 10 },
  xAxis: {
    type: 'category',
    data: labels,
    axisTick: { show: false },
    axisLabel: { interval: 0, color: '#333' },
  },
  yAxis: {
    type: 'value',
    splitLine: { lineStyle: { type: 'dashed' } },
    ...(total !== undefined && valueAxis(bars, total)),
  },
  dataZoom: [
    {
      type: 'slider',
      ...windowOf(labels, bars),
      bottom: 0,
      height: 4,
      left: '8%',
      right: 10,
      showDetail: false,
      showDataShadow: false,
      brushSelect: false,
      handleSize: 0,
      moveHandleSize: 0,
      borderColor: 'transparent',
      backgroundColor: '#f2f3f5',
      fillerColor: '#c8c9cc',
      borderRadius: 2,
    },
    {
      type: 'inside',
      ...windowOf(labels, bars),
      // A finger that moves up or down on the chart moves the page.
      preventDefaultMouseMove: false,
    },
  ],
  tooltip: {
    trigger: 'axis',
    triggerOn: 'click',
    confine: true,
    renderMode: 'richText',
    axisPointer: { type: 'line', snap: true },
    formatter: (tapped) => {
      const points = [tapped].flat()
      const lines = points.map(({ seriesName, value }) => `${seriesName}：${String(value)}${unit}`)
      return [points[0]?.name, ...lines].join('\n')
    },
  },
  series: bars.map(({ name, values }, index) => ({
    name,
    type: 'bar',
    data: values,
    barWidth,
    color: barColors[index],
    label: {
      show: true,
      position: 'top',
      fontSize: 12,
      color: barColors[index],
      formatter: ({ value }) => barLabel(Number(value)),
    },
  })),
})
