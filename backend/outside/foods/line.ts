import { inAllLanguages, type PerLanguage } from '@/records/library'
import type { FoodFacts, FoodType } from '@/records/nutrition'
import { languages, type InEach, type Language } from '@/texts'

/** The household measures in English, Spanish and German. */
export const measureNames = {
  bar: ['Bar', 'Barrita', 'Riegel'],
  can: ['Can', 'Lata', 'Dose'],
  capsule: ['Capsule', 'Cápsula', 'Kapsel'],
  clove: ['Clove', 'Diente', 'Zehe'],
  cup: ['Cup', 'Taza', 'Tasse'],
  fillet: ['Fillet', 'Filete', 'Filet'],
  glass: ['Glass', 'Vaso', 'Glas'],
  handful: ['Handful', 'Puñado', 'Handvoll'],
  piece: ['Piece', 'Unidad', 'Stück'],
  pinch: ['Pinch', 'Pizca', 'Prise'],
  portion: ['Portion', 'Ración', 'Portion'],
  pot: ['Pot', 'Tarrina', 'Becher'],
  scoop: ['Scoop', 'Cacito', 'Messlöffel'],
  slice: ['Slice', 'Rebanada', 'Scheibe'],
  square: ['Square', 'Cuadradito', 'Stückchen'],
  tablespoon: ['Tablespoon', 'Cucharada', 'Esslöffel'],
  teaspoon: ['Teaspoon', 'Cucharadita', 'Teelöffel'],
  thinSlice: ['Slice', 'Loncha', 'Scheibe'],
  wedge: ['Slice', 'Rodaja', 'Scheibe'],
} satisfies Record<string, InEach>

export type MeasureName = keyof typeof measureNames

/** The names in all languages, in the order of `languages`, separated by bars: "Rice|Arroz|Reis". */
export type Names = Barred<typeof languages>

type Barred<Codes extends readonly unknown[]> = Codes extends readonly [unknown, infer Next, ...infer More]
  ? `${string}|${Barred<[Next, ...More]>}`
  : string

/**
 * A food: its names; kilocalories, protein, carbohydrates, fat and fibre in 100 g of what is eaten, raw unless the name
 * says otherwise; and the grams in each home measure. Carbohydrates are counted as on European labels, without the fibre.
 */
export type Line = [
  names: Names,
  energy: number,
  protein: number,
  carbs: number,
  fat: number,
  fiber: number,
  measures?: Partial<Record<MeasureName, number>>,
]

/** Foods by id. Plans and recipes refer to these ids, so they never change. */
export type Lines = Record<string, Line>

export const named = (names: Names) => inAllLanguages(names.split('|'))

export function optionsOf<Of>(all: Of[], nameOf: (one: Of) => PerLanguage, valueOf: (one: Of) => number) {
  const inOne = (language: Language) =>
    all.map((one) => ({ optionName: nameOf(one)[language]!, optionValue: valueOf(one) }))
  return inAllLanguages(languages.map(inOne))
}

export function factsOf(_id: string, line: Line, type: FoodType = 'specific'): FoodFacts {
  const [names, energy, protein, carbs, fat, fiber, measures = {}] = line
  const options = optionsOf(
    Object.entries(measures),
    ([measure]) => inAllLanguages(measureNames[measure as MeasureName]),
    ([, weight]) => weight,
  )
  return {
    _id,
    name: named(names),
    type,
    energy,
    protein,
    carbs,
    fat,
    fiber,
    options,
  }
}
