import { readMeasure } from '../../figures/units'
import { foodName, type FoodFacts } from './food'
import { convertMacroToNumber, twoDecimals, type Figure, type Nutrient, type Nutrients } from '../macros'

/** The `value` of a measure if the amount is a weight. */
export const GRAMS = 'grams'

export interface Measure {
  name: string
  /** The grams in one. */
  value: number | typeof GRAMS
}

/**
 * A row of a meal or a recipe: a copy of the food as it was when it was placed, with its amount. A food's second row has
 * an `_id` of its own, so the `_id` does not always lead to a food.
 */
export interface FoodEntry extends Omit<FoodFacts, 'name'> {
  name: string
  /** The `quantity` is grams, or a count of the home `measure`; the nutrients are those of that amount. */
  valuesQuantity: Nutrients & { quantity: number }
  measure?: Measure
  /** The recipe that brought it into a meal. */
  recipeId?: string
}

export interface Totals<Value extends Figure = number> {
  currentEnergy: Value
  currentFat: Value
  currentCarbs: Value
  currentProtein: Value
  currentFiber: Value
}

/** 100 g of a food. */
export function entryOf(food: FoodFacts, language: string): FoodEntry {
  const { energy, fat, carbs, protein, fiber } = food
  const valuesQuantity = { quantity: 100, energy, fat, carbs, protein, fiber }
  return JSON.parse(JSON.stringify({ ...food, name: foodName(food, language), valuesQuantity })) as FoodEntry
}

export function isWeighed({ measure }: Pick<FoodEntry, 'measure'>): boolean {
  return !measure || measure.value === GRAMS
}

export function gramsOf(entry: FoodEntry): number {
  return gramsIn(entry.valuesQuantity.quantity, entry.measure)
}

function gramsIn(quantity: number, measure: Measure | undefined): number {
  return isWeighed({ measure }) ? quantity : quantity * convertMacroToNumber(measure?.value)
}

/** Always from the values per 100 g, so that nothing is lost by an amount that was small or 0 in between. */
function valuesFor(entry: FoodEntry, quantity: number, write: (value: number) => Figure) {
  const factor = gramsIn(quantity, entry.measure) / 100
  const of = (nutrient: Nutrient) => write(convertMacroToNumber(entry[nutrient]) * factor)
  return {
    quantity,
    energy: of('energy'),
    fat: of('fat'),
    carbs: of('carbs'),
    protein: of('protein'),
    ...(entry.fiber !== undefined && { fiber: of('fiber') }),
  }
}

/** The row with another amount as it is stored: grams to one decimal, or a count of its measure to two. Never ounces. */
export function withQuantity(entry: FoodEntry, amount: Figure): FoodEntry {
  const quantity = isWeighed(entry) ? readMeasure(amount) : twoDecimals(convertMacroToNumber(amount))
  return { ...entry, valuesQuantity: valuesFor(entry, Math.max(0, quantity), twoDecimals) }
}

/** The number stays, and from now on counts the new measure. */
export function withMeasure(entry: FoodEntry, measure: Measure): FoodEntry {
  const measured = { ...entry, measure }
  const valuesQuantity = valuesFor(measured, entry.valuesQuantity.quantity, (value) => value.toFixed(2))
  return { ...measured, valuesQuantity }
}

/** The rows with more at their end. One whose `_id` is taken gets a new one, so that each can be changed alone. */
export function withEntries(entries: FoodEntry[], added: FoodEntry[], newId: () => string): FoodEntry[] {
  const all = [...entries]
  for (const entry of added) {
    all.push(all.some(({ _id }) => _id === entry._id) ? { ...entry, _id: newId() } : entry)
  }
  return all
}

export function calculateMacros(entries: readonly FoodEntry[]): Totals {
  const sum = (nutrient: Nutrient) =>
    twoDecimals(entries.reduce((all, entry) => all + convertMacroToNumber(entry.valuesQuantity[nutrient]), 0))
  return {
    currentEnergy: sum('energy'),
    currentFat: sum('fat'),
    currentCarbs: sum('carbs'),
    currentProtein: sum('protein'),
    currentFiber: sum('fiber'),
  }
}

export function getTypeOfUpdate(old: FoodEntry, changed: FoodEntry): 'measure' | 'quantity' | '' {
  if (old.measure?.name !== changed.measure?.name) return 'measure'
  return old.valuesQuantity.quantity === changed.valuesQuantity.quantity ? '' : 'quantity'
}
