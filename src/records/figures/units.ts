import { hasRole, isStaff, type Caller } from '../people/rights'

/** Grams and metres in one unit of each; these factors decide the last decimal that people see. */
const sizes: Record<string, number> = {
  g: 1,
  kg: 1000,
  lb: 453.592,
  oz: 453.592 / 16,
  cm: 0.01,
  km: 1000,
  in: 1 / 3.28084 / 12,
  ft: 1 / 3.28084,
  mi: 5280 / 3.28084,
}

/** Measures are stored in metric units; some people see and type them in imperial ones. */
export function usesImperialSystem({ user, professional, client }: Caller): boolean {
  if (isStaff(user)) return Boolean(professional?.preferences.metrics?.imperialSystem)
  return hasRole(user, 'client') && client?.settings?.measureSystem === 'imperial'
}

/** Reads a measure, with one decimal. A comma may be used for the point; a text that is no number counts as 0. */
export const readMeasure = (value: Typed) => rounded(numberIn(value), 1)

/**
 * Units that are no measures, such as "%", stay what they are. Kilograms made from pounds have two decimals: with one,
 * 135 lb would come back as 134.9.
 */
export function convertMeasure(value: Typed, from: string, to: string): number {
  return rounded(convertExactly(numberIn(value), from, to), from === 'lb' ? 2 : 1)
}

export function convertExactly(value: number, from: string, to: string): number {
  return value * (sizes[from]! / sizes[to]! || 1)
}

/** Not rounded: for a figure that others are multiples of. */
export const gramsInOunces = (ounces: number) => ounces * sizes.oz!

type Typed = number | string | null | undefined

const numberIn = (value: Typed) => Number.parseFloat(String(value).replace(',', '.'))

const rounded = (value: number, decimals: number) => Number(value.toFixed(decimals)) || 0
