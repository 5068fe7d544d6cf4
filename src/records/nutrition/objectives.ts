import {
  convertMacroToNumber,
  energyOf,
  KCAL_PER_GRAM,
  sharesOfEnergy,
  twoDecimals,
  type EnergyMacro,
} from './macros'
import type { Meal, Objectives, PlanContent } from './plans/plan'

export const ENERGY_MACROS = ['protein', 'carbs', 'fat'] as const

type ByMacro<Value = number> = Record<EnergyMacro, Value>

/** One set of objectives while it is typed, in two views that are kept in step. An empty field has no value. */
export interface TypedObjectives {
  selectedTab: 'byGrams' | 'byPercentage'
  grams: Partial<ByMacro>
  energy?: number
  shares: Partial<ByMacro>
}

const shareFields = { protein: 'proteinPercent', carbs: 'carbPercent', fat: 'fatPercent' } as const

function byMacro<Value>(of: (macro: EnergyMacro) => Value): ByMacro<Value> {
  return { protein: of('protein'), carbs: of('carbs'), fat: of('fat') }
}

function objectives(grams: ByMacro, energy: number, shares: ByMacro) {
  return {
    ...grams,
    energy,
    proteinPercent: shares.protein,
    carbPercent: shares.carbs,
    fatPercent: shares.fat,
  }
}

/** The objectives that these grams make: whole kilocalories and whole percent. */
export function objectivesOfGrams(given: Partial<ByMacro>) {
  const grams = byMacro((macro) => given[macro] ?? 0)
  const energy = Math.round(energyOf(grams))
  return objectives(grams, energy, sharesOfEnergy({ ...grams, energy }))
}

/** The shares as they were set, or else as the grams make them. */
export function sharesOf(target: Objectives): ByMacro {
  const computed = sharesOfEnergy(target)
  return byMacro((macro) => convertMacroToNumber(target[shareFields[macro]] ?? computed[macro]))
}

/** Objectives that were never set leave the fields empty. */
export function startTyping(target?: Objectives): TypedObjectives {
  if (!target || energyOf(target) === 0) return { selectedTab: 'byGrams', grams: {}, shares: {} }
  return {
    selectedTab: 'byGrams',
    grams: byMacro((macro) => convertMacroToNumber(target[macro])),
    energy: convertMacroToNumber(target.energy),
    shares: sharesOf(target),
  }
}

function gramsFor({ energy = 0, shares }: TypedObjectives, macro: EnergyMacro, decimals: number): number {
  const grams = (energy * (shares[macro] ?? 0)) / 100 / KCAL_PER_GRAM[macro]
  return Math.round(grams * 10 ** decimals) / 10 ** decimals
}

export function typeGrams(typed: TypedObjectives, macro: EnergyMacro, value?: number): TypedObjectives {
  const grams = { ...typed.grams, [macro]: value }
  const made = objectivesOfGrams(grams)
  return { ...typed, grams, energy: made.energy, shares: sharesOf(made) }
}

export function typeShare(typed: TypedObjectives, macro: EnergyMacro, value?: number): TypedObjectives {
  const changed = { ...typed, shares: { ...typed.shares, [macro]: value } }
  return { ...changed, grams: { ...typed.grams, [macro]: gramsFor(changed, macro, 1) } }
}

export function typeEnergy(typed: TypedObjectives, energy?: number): TypedObjectives {
  const changed = { ...typed, energy }
  return { ...changed, grams: byMacro((macro) => gramsFor(changed, macro, 1)) }
}

/** Whether every field of the view in sight is filled. */
export function validateMacroInputs({ selectedTab, grams, energy, shares }: TypedObjectives): boolean {
  const isFilled = (fields: Partial<ByMacro>) => ENERGY_MACROS.every((macro) => fields[macro] !== undefined)
  return selectedTab === 'byGrams' ? isFilled(grams) : energy !== undefined && isFilled(shares)
}

export function sumOfShares({ shares }: TypedObjectives): number {
  return twoDecimals(ENERGY_MACROS.reduce((sum, macro) => sum + (shares[macro] ?? 0), 0))
}

/** Typed shares have to make 100, give or take what thirds leave over; a view left empty sets nothing. */
export function sharesAddUp(typed: TypedObjectives): boolean {
  const sum = sumOfShares(typed)
  const isEmpty = sum === 0 && typed.energy === undefined
  return typed.selectedTab === 'byGrams' || isEmpty || Math.abs(twoDecimals(sum - 100)) <= 0.01
}

/** What the view in sight says, whether or not its shares add up. */
export function readObjectives(typed: TypedObjectives): Objectives {
  if (typed.selectedTab === 'byGrams') return objectivesOfGrams(typed.grams)
  return objectives(
    byMacro((macro) => gramsFor(typed, macro, 2)),
    typed.energy ?? 0,
    byMacro((macro) => typed.shares[macro] ?? 0),
  )
}

function sumOf(targets: (Objectives | undefined)[]): Objectives {
  const sum = (field: EnergyMacro | 'energy') =>
    twoDecimals(targets.reduce((all, target) => all + convertMacroToNumber(target?.[field]), 0))
  return { ...objectivesOfGrams(byMacro(sum)), energy: sum('energy') }
}

export function sumMealObjectives(meals: Meal[]): Objectives {
  return sumOf(meals.map(({ valuesTarget }) => valuesTarget))
}

export function withDayObjectives(plan: PlanContent, target: Objectives): PlanContent {
  const meals = plan.meals.map((meal) => {
    const { valuesTarget: _, ...rest } = meal
    return rest
  })
  return { ...plan, meals, valuesType: 'all', valuesTarget: sumOf([target]) }
}

/** Takes one target for each meal, in their order. */
export function withMealObjectives(plan: PlanContent, targets: Objectives[]): PlanContent {
  const meals = plan.meals.map((meal, place) => ({ ...meal, valuesTarget: targets[place] }))
  return { ...plan, meals, valuesType: 'each', valuesTarget: sumMealObjectives(meals) }
}
