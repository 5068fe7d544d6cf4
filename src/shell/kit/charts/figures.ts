import { getAppliedLanguage } from '@/shell/language'

export interface ChartPoint {
  /** A date, for an axis that shows time; or a label, for points at equal distances. */
  at: Date | string
  value: number
}

/** Unless given, the first series or part has the colour of the brand. */
export interface ChartSeries {
  name: string
  values: readonly number[]
  colour?: string
}

export interface ChartPart {
  name: string
  value: number
  colour?: string
}

/** The text shown when the pointer is on a bar, a point or a segment. */
export interface ChartHint {
  title?: string
  lines: { name?: string; figure?: string; colour?: string }[]
}

export interface ChartProps {
  /** What the chart shows, for screen readers. */
  label: string
  /** Formats a value, for example with its unit. */
  format?: (value: number) => string
  /** In pixels. */
  height?: number
}

export const plainNumber = (value: number) =>
  value.toLocaleString(getAppliedLanguage(), { maximumFractionDigits: 2 })
