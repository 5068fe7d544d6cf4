import type { InEach, languages } from '@/texts'

/** The home measures. */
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

/** One in each language, in their order, with bars between them: "Rice|Arroz|Reis". */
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

/** By their ids, which plans and recipes keep: they never change. */
export type Lines = Record<string, Line>
