/*
 * Times a search through 20,000 foods that belong to the test backend's coach. The copies are made
 * from the platform's foods before the page connects, and three Spanish searches go through one
 * subscription function into a single row.
 */
import { foodName } from '@/records/nutrition'
import { platformFoods } from '@backend/areas/nutrition/foods/platform'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import type { Row } from './measure'
import { ownCopies, timeTyping } from './typing'

const number = 20_000

function fill(context: Context): void {
  addStaff(context, 'coach')
  for (const food of ownCopies(platformFoods(), number, (model) => foodName(model, 'es')))
    context.store.Food.insert(food)
}

/** The time from the request until the page has its list of foods. */
export async function foodRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const page = await backend.open('coach')
    // Comes before the first subscription, since the foods are named in Spanish here and the
    // searches are Spanish too.
    page.connection.setLanguage('es')
    const ask = (_search: string) =>
      page.subscribe('allFoodv2', { _search, _foodType: 'specific', _limit: 25 })
    const result = await timeTyping(['pechuga de pollo', 'platano', 'arroz integral'], ask, 'foodAllCount')
    return [{ name: `A letter more in a search of ${number} foods (goal: 20 ms)`, result }]
  } finally {
    await backend.stop()
  }
}
