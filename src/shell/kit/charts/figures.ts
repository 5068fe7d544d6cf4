import { getAppliedLanguage } from '@/shell/language'

export interface ChartPoint {
  /** A moment, so that distances show time; or a label, for points at even distances. */
  at: Date | string
  value: number
}

/** Without a colour of its own the first series or part has the brand's. */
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

/** What pointing at a bar, a point or a segment says. */
export interface ChartHint {
  title?: string
  lines: { name?: string; figure?: string; colour?: string }[]
}

export interface ChartProps {
  /** What the chart shows, for those who can't see it. */
  label: string
  /** Writes a value with its unit. */
  format?: (value: number) => string
  /** In pixels. */
  height?: number
}

export const plainNumber = (value: number) =>
  value.toLocaleString(getAppliedLanguage(), { maximumFractionDigits: 2 })
