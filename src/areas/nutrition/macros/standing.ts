import {
  ENERGY_MACROS,
  gaugeOf,
  objectivesOfGrams,
  recalculateValuesTarget,
  sharesOf,
  type PlanContent,
} from '@/records/nutrition'
import { kcal } from './words'

export type NutriValues = Partial<Pick<PlanContent, 'valuesPlan' | 'valuesTarget'>>

const totalFields = { protein: 'currentProtein', carbs: 'currentCarbs', fat: 'currentFat' } as const

/**
 * Compares each total with its objective. The energy objective is calculated from the grams, unless `asStored` is
 * set.
 */
export function standingOf(
  { valuesPlan, valuesTarget = objectivesOfGrams({}) }: NutriValues,
  asStored = false,
) {
  const target = asStored ? valuesTarget : recalculateValuesTarget({ valuesTarget }).valuesTarget
  const shares = sharesOf(target)
  // Without any objective, nothing can be exceeded.
  const gauge = [target.energy, ...ENERGY_MACROS.map((macro) => target[macro])].some(Number)
    ? gaugeOf
    : () => ({ percent: 0, over: false })
  const [total, objective] = [kcal(valuesPlan?.currentEnergy), kcal(target.energy)]
  return {
    // The objective is a whole number, so the total is rounded before it is compared.
    energy: { total, objective, ...gauge(Math.round(total), objective) },
    macros: ENERGY_MACROS.map((macro) => {
      const total = valuesPlan?.[totalFields[macro]] ?? 0
      return {
        macro,
        total,
        objective: target[macro],
        share: shares[macro],
        ...gauge(total, target[macro]),
      }
    }),
  }
}
