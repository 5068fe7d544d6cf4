import type { EnergyMacro } from '@/records/nutrition'
import { APP_COLORS } from '@/shell/account/colours'

/** The energy's or a macronutrient's own colour, until there is too much of it. */
export function gaugeColour(of: 'energy' | EnergyMacro, over = false): string {
  if (over) return '#ff0000'
  return of === 'energy' ? 'var(--brand-ink)' : APP_COLORS[`color-${of}`]
}
