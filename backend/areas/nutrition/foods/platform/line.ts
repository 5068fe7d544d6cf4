/** The home measures, in English, Spanish and German. */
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
} as const

export type MeasureName = keyof typeof measureNames

/**
 * A food: its names in English, Spanish and German between bars; kilocalories, protein, carbohydrates, fat and fibre in
 * 100 g of what is eaten, raw unless the name says otherwise; and the grams in each home measure. Carbohydrates are
 * counted as on European labels, without the fibre.
 */
export type Line = [
  names: `${string}|${string}|${string}`,
  energy: number,
  protein: number,
  carbs: number,
  fat: number,
  fiber: number,
  measures?: Partial<Record<MeasureName, number>>,
]

/** By their ids, which plans and recipes keep: they never change. */
export type Lines = Record<string, Line>
