/** Colours that charts and gauges need in code. Everything else uses the theme's CSS variables. */
export const APP_COLORS = {
  'color-fat': '#f5a524',
  'color-protein': '#9b4dca',
  'color-carbs': '#175cd3',
  low: '#e86666',
  middling: '#f79740',
  good: '#8DD99B',
} as const

/**
 * The colour that rates a value: either a perceived effort from 1 to 10 (`rpe`), which is best at 7 or 8, or the
 * percentage of the plan that was done (`compliance`).
 */
export function colorCompliance(value: number | string, kind: 'rpe' | 'compliance'): string | undefined {
  const number = Number(value)
  const { low, middling, good } = APP_COLORS
  if (kind === 'compliance')
    return number < 50 ? low : number < 75 ? middling : number >= 75 ? good : undefined
  if (number < 5 || number === 10) return low
  if ([7, 8].includes(number)) return good
  return [5, 6, 9].includes(number) ? middling : undefined
}
