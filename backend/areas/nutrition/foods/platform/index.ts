/*
 * Turns the compact food tables into full food records for the library, and into single rows for
 * recipes and the demo. Everyday foods and supplements go straight through factsOf, while generic
 * foods are first computed from their members. Both exported functions build from the same tables,
 * so a row has the same values as the library's food of that id.
 */
import { ofPlatform } from '@/records/library'
import {
  entryOf,
  optionsIn,
  withMeasure,
  withQuantity,
  type Food,
  type FoodEntry,
  type FoodFacts,
} from '@/records/nutrition'
import {
  factsOf,
  named,
  optionsOf,
  type Line,
  type Lines,
  type MeasureName,
} from '@backend/outside/foods/line'
import { exchanges } from './exchanges'
import { fruit, vegetables } from './fruitAndVegetables'
import { grains, nutsAndSeeds, pulses } from './grainsAndSeeds'
import { otherNames } from './otherNames'
import { eggsAndDairy, fish, meat } from './meatFishAndDairy'
import { drinks, fatsAndSauces, sweets } from './pantry'
import { supplements } from './supplements'

// prettier-ignore
const everyday: Lines = {
  ...fruit, ...vegetables, ...grains, ...pulses, ...nutsAndSeeds, ...meat, ...fish, ...eggsAndDairy,
  ...fatsAndSauces, ...sweets, ...drinks,
}

/**
 * Each member's option is the grams that hold as much of the equal nutrient as 100 g of the first.
 * In 'any-fat', olive oil has 100 g of fat and butter 81.1, so butter gets round(10000 / 81.1) =
 * 123 g.
 */
function generic(id: string): FoodFacts {
  const { names, equal, foods } = exchanges[id]!
  const members = foods.split(' ').map((member) => everyday[member]!)
  // The generic id passed here does not matter, as just one nutrient is read from the result.
  const amountIn = (line: Line) => factsOf(id, line)[equal]!
  const options = optionsOf(
    members,
    ([memberNames]) => named(memberNames),
    (member) => Math.round((100 * amountIn(members[0]!)) / amountIn(member)),
  )
  // Name and options come after the spread so that they replace the first member's own name and
  // home measures.
  return { ...factsOf(id, members[0]!, 'generic'), name: named(names), options }
}

export function platformFoods(): Food[] {
  return [
    ...Object.entries(everyday).map(([id, line]) => factsOf(id, line)),
    ...Object.entries(supplements).map(([id, line]) => factsOf(id, line, 'supplement')),
    ...Object.keys(exchanges).map(generic),
  ].map((facts) => {
    // Many foods may have no entry here; the field is then left out altogether, not stored as
    // undefined.
    const others = otherNames[facts._id]
    return {
      ...facts,
      ...(others && { otherNames: named(others) }),
      ...ofPlatform,
    }
  })
}

/** A row for the platform's own recipes and for the demo: grams of a food, or a count of one of its measures. */
export function platformEntry(id: string, amount: number, language = 'es', measure?: MeasureName): FoodEntry {
  const line = everyday[id] ?? supplements[id]
  // A generic id has no line of its own, so it must be looked for in exchanges before generic
  // relies on finding it.
  if (!line && !exchanges[id]) throw new Error(`The platform has no food "${id}".`)
  const food = line ? factsOf(id, line, id in supplements ? 'supplement' : 'specific') : generic(id)
  const entry = entryOf(food, language)
  if (!measure) return withQuantity(entry, amount)

  const measures = Object.keys(line?.[6] ?? {})
  // Measures and options are matched by place, so factsOf must keep the order of the line's keys.
  // For 'olive-oil', tablespoon is at 1 and gives 13.5 g. An unknown measure gives -1 and so no
  // option, as does any measure of a generic food.
  const option = optionsIn(food, language)[measures.indexOf(measure)]
  if (!option) throw new Error(`"${id}" is not measured by the ${measure}.`)
  return withQuantity(withMeasure(entry, { name: option.optionName, value: option.optionValue }), amount)
}
