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

/** Each total beside its objective. That of the energy follows from the grams, unless it is to be taken as stored. */
export function standingOf(
  { valuesPlan, valuesTarget = objectivesOfGrams({}) }: NutriValues,
  asStored = false,
) {
  const target = asStored ? valuesTarget : recalculateValuesTarget({ valuesTarget }).valuesTarget
  const shares = sharesOf(target)
  // A plan without any objective asks for nothing that could be exceeded.
  const gauge = [target.energy, ...ENERGY_MACROS.map((macro) => target[macro])].some(Number)
    ? gaugeOf
    : () => ({ percent: 0, over: false })
  const [total, objective] = [kcal(valuesPlan?.currentEnergy), kcal(target.energy)]
  return {
    // The objective is a whole number, which the foods' fractions can only miss.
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
