import type { ChartOption } from '@/components/charts'
import { dayOf } from '@/core/dates'
import type { IotReading } from '../records'

/** What a chart shows of its readings, in per cent. */
interface ZoomWindow {
  start: number
  end: number
}

export const firstWindow: ZoomWindow = { start: 0, end: 60 }

/** Keeps the last readings of before in view when more have come: the user moves on into the new ones. */
export function windowAfterMore(before: number, now: number): ZoomWindow {
  const width = ((10 - 1) / now) * 100
  const end = Math.min(100, (before / now) * 100) || width
  return { start: Math.max(0, end - width), end }
}

/** The readings run from right to left, the latest one first. */
export const readingsChart = (readings: IotReading[], { start, end }: ZoomWindow): ChartOption => ({
  tooltip: { trigger: 'axis' },
  legend: { bottom: 0, data: ['温度(℃)', '湿度(%)'] },
  grid: { top: 32, left: '1%', right: '5%', bottom: '8%', containLabel: true },
  toolbox: { feature: { saveAsImage: {} } },
  xAxis: {
    type: 'category',
    boundaryGap: false,
    inverse: true,
    data: readings.map(({ recordTime }) => dayOf(recordTime, '/')),
  },
  yAxis: {
    type: 'value',
    position: 'left',
    min: 0,
    max: 100,
    splitNumber: 12,
    axisLabel: { formatter: '{value}' },
    splitLine: { lineStyle: { type: 'dashed' } },
  },
  dataZoom: [{ type: 'inside', xAxisIndex: 0, start, end, zoomLock: true }],
  series: [
    { name: '温度(℃)', type: 'line', color: '#22e4ff', data: readings.map(({ temValue }) => temValue) },
    { name: '湿度(%)', type: 'line', color: '#009dff', data: readings.map(({ humValue }) => humValue) },
  ],
})
