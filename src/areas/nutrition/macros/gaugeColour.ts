import type { EnergyMacro } from '@/records/nutrition'
import { APP_COLORS } from '@/shell/account/colours'

/** A macronutrient's own colour, until there is too much of it. */
export const gaugeColour = (macro: EnergyMacro, over = false) =>
  over ? '#ff0000' : APP_COLORS[`color-${macro}`]
