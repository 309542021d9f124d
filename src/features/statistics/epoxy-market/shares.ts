import type { ChartOption } from '@/components/charts'
import { groupDigits } from '@/core/money'
import type { DosageRow } from './records'

/** 1234.5 as 1,234.5; decimals beyond the third are noise. */
export const litresText = (litres: number) => groupDigits(String(toThree(litres)))
export const shareText = ({ proportion }: DosageRow) => (proportion ? `${proportion}%` : '-')

const toThree = (litres: number) => Number(litres.toFixed(3))

interface PieSlice {
  title: string
  /** In litres. */
  amount: number
  /** In per cent. */
  value: number
  color: string
}

const colors = ['#5470c6', '#3ba574', '#fc8452', '#9a60b4', '#91cc75']
/** Those behind are darker; a turn by the golden angle never comes back to a colour that was there. */
const colorOf = (index: number) => colors[index] ?? `hsl(${(225 + index * 137.5) % 360}, 50%, 35%)`

/** One slice for each row; all behind the fifth make one together when `folds` says so and there are more than six. */
export function toSlices(rows: DosageRow[], folds: boolean): PieSlice[] {
  const isFolded = folds && rows.length > 6
  const slices = (isFolded ? rows.slice(0, 5) : rows).map(
    ({ shipyardName, expectAmount, proportion }, index) => ({
      title: shipyardName,
      amount: toThree(expectAmount),
      value: proportion,
      color: colorOf(index),
    }),
  )
  if (!isFolded) return slices
  const rest = (all: number, part: 'amount' | 'value') =>
    slices.reduce((left, slice) => left - slice[part], all)
  const others = {
    title: '其他',
    amount: toThree(rest(rows[0]!.expectAmountCount, 'amount')),
    value: Number(rest(100, 'value').toFixed(1)),
    color: '#73c0de',
  }
  return [...slices, others]
}

export const sharesChart = (slices: PieSlice[]): ChartOption => ({
  series: {
    type: 'pie',
    radius: ['30%', '50%'],
    center: ['50%', '50%'],
    animation: false,
    label: { bleedMargin: 0, overflow: 'none' },
    labelLine: { length: 10, length2: 8 },
    data: slices.map(({ amount, value, color }) => ({ name: `${amount}L`, value, itemStyle: { color } })),
    itemStyle: { borderColor: '#fff', borderWidth: 1 },
    emphasis: { itemStyle: { shadowBlur: 10, shadowOffsetX: 0, shadowColor: 'rgba(0, 0, 0, 0.5)' } },
  },
})
