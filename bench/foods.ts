import { perLanguage } from '@/records/library'
import { foodName } from '@/records/nutrition'
import { platformFoods } from '@backend/areas/nutrition/foods/platform'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { median, shown, type Row } from './measure'

const number = 20_000

function fill(context: Context): void {
  addStaff(context, 'coach')
  const models = platformFoods()
  for (let i = 0; i < number; i++) {
    const model = models[(i * 7) % models.length]!
    const name = perLanguage('es', `${foodName(model, 'es')} ${i}`)
    context.store.Food.insert({
      ...model,
      _id: `own${i}`,
      name,
      owner: 'coach',
      team: 'coach',
      public: false,
    })
  }
}

/** From the question to the page of foods in the replica. */
export async function foodRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const page = await backend.open('coach')
    page.connection.speak('es')
    const ask = (_search: string) =>
      page.subscribe('allFoodv2', { _search, _foodType: 'specific', _limit: 25 })
    // The list is open before anybody types.
    let open = await ask('')
    const times: number[] = []
    for (const word of ['pechuga de pollo', 'platano', 'arroz integral']) {
      for (let letters = 1; letters <= word.length; letters++) {
        const typed = word.slice(0, letters)
        if (typed.endsWith(' ')) continue
        const from = performance.now()
        const next = await ask(typed)
        times.push(performance.now() - from)
        if (!next.state.counts?.foodAllCount) throw new Error(`Nothing was found for "${typed}".`)
        open.stop()
        open = next
      }
    }
    const result = `${shown(median(times))}, at worst ${shown(Math.max(...times))}`
    return [{ name: `A letter more in a search of ${number} foods (goal: 20 ms)`, result }]
  } finally {
    await backend.stop()
  }
}
