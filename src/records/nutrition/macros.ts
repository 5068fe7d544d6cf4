/** A number, or a text that spells one: records hold both. */
export type Figure = number | string

export const MACROS = ['protein', 'carbs', 'fat', 'fiber'] as const
export type Macro = (typeof MACROS)[number]
export type Nutrient = Macro | 'energy'

/** Fibre is not counted. */
export const KCAL_PER_GRAM = { protein: 4, carbs: 4, fat: 9 } as const
export type EnergyMacro = keyof typeof KCAL_PER_GRAM

/** Energy in kilocalories, the rest in grams. */
export interface Nutrients<Value extends Figure = Figure> {
  energy: Value
  protein: Value
  carbs: Value
  fat: Value
  fiber?: Value
}

/** A comma may be used for the point; a text that is no number counts as 0. */
export function convertMacroToNumber(value: Figure | null | undefined): number {
  const read = typeof value === 'number' ? value : Number.parseFloat(String(value).replace(',', '.'))
  return Number.isFinite(read) ? read : 0
}

export function twoDecimals(value: number): number {
  return Number(value.toFixed(2))
}

/** The kilocalories in these grams, not rounded. */
export function energyOf(grams: Partial<Record<EnergyMacro, Figure>>): number {
  const of = (macro: EnergyMacro) => convertMacroToNumber(grams[macro]) * KCAL_PER_GRAM[macro]
  return of('fat') + of('carbs') + of('protein')
}

/** What each macronutrient gives of the stated energy, in whole percent. */
export function sharesOfEnergy(values: Nutrients): Record<EnergyMacro, number> {
  const energy = convertMacroToNumber(values.energy)
  return shares((macro) => convertMacroToNumber(values[macro]) * KCAL_PER_GRAM[macro], energy)
}

/** What each macronutrient weighs of the three together, in whole percent. */
export function sharesOfWeight(grams: Record<EnergyMacro, Figure>): Record<EnergyMacro, number> {
  const of = (macro: EnergyMacro) => convertMacroToNumber(grams[macro])
  return shares(of, of('protein') + of('carbs') + of('fat'))
}

function shares(part: (macro: EnergyMacro) => number, whole: number): Record<EnergyMacro, number> {
  const of = (macro: EnergyMacro) => (whole > 0 ? Math.round((100 * part(macro)) / whole) : 0)
  return { protein: of('protein'), carbs: of('carbs'), fat: of('fat') }
}
