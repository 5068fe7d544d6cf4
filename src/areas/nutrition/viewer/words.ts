import { isWeighed, type Figure, type FoodEntry, type Macro, type OptionTotals } from '@/records/nutrition'
import { converMetricSystem } from '@/shell/words/units'
import { gramsText } from '../foods/amounts'

/**
 * How a plan is shown: in `full` on a screen, as `basic` cards with only names and amounts, or on `paper`, without
 * buttons.
 */
export type PlanLook = 'full' | 'basic' | 'paper'

export const totalFields = {
  protein: 'totalProtein',
  carbs: 'totalCarbs',
  fat: 'totalFat',
  fiber: 'totalFiber',
} as const satisfies Record<Macro, keyof OptionTotals>

export const mass = (grams: Figure | undefined) => converMetricSystem(grams, 'g', 'oz')

/** "150 g", or "2 slice". */
export function plannedAmount(
  entry: Pick<FoodEntry, 'measure'> & { valuesQuantity: { quantity: number } },
  weight: (grams: number) => string = gramsText,
): string {
  const { quantity } = entry.valuesQuantity
  return isWeighed(entry) ? weight(quantity) : `${quantity} ${entry.measure!.name}`
}
