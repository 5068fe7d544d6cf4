import type { Macro } from '@/records/nutrition'
import { APP_COLORS } from '@/shell/account/colours'

export const macroColour = (macro: Macro) =>
  macro === 'fiber' ? APP_COLORS.good : APP_COLORS[`color-${macro}`]

/** The same hue, dark enough for small print. */
export const macroInk = (macro: Macro) => `oklch(from ${macroColour(macro)} min(l, 0.52) c h)`
