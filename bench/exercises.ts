import { perLanguage } from '@/records/library'
import { platformExercises } from '@backend/areas/training/exercises/platform'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { median, shown, type Row } from './measure'

const number = 5000

function fill(context: Context): void {
  addStaff(context, 'coach')
  const models = platformExercises()
  for (let i = 0; i < number; i++) {
    const model = models[(i * 7) % models.length]!
    const name = perLanguage('es', `${model.name.es} ${i}`)
    context.store.Exercises.insert({
      ...model,
      _id: `own${i}`,
      name,
      owner: 'coach',
      team: 'coach',
      public: false,
    })
  }
}

/** From the question to the page of cards in the replica. */
export async function exerciseRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const page = await backend.open('coach')
    // The list is open before anybody types.
    await page.subscribe('allExercises', 20, '', null, [], 'or', 'es', 0, [])
    async function typing(word: string, tags: string[]): Promise<string> {
      const times: number[] = []
      for (let letters = 1; letters <= word.length; letters++) {
        const from = performance.now()
        const typed = word.slice(0, letters)
        const { state, stop } = await page.subscribe(
          'allExercises',
          20,
          typed,
          null,
          tags,
          'and',
          'es',
          0,
          [],
        )
        times.push(performance.now() - from)
        if (!state.counts?.exerciseAllCount) throw new Error(`Nothing was found for "${typed}".`)
        stop()
      }
      return `${shown(median(times))}, at worst ${shown(Math.max(...times))}`
    }
    return [
      {
        name: `A letter more in a search of ${number} exercises (goal: 20 ms)`,
        result: await typing('sentadilla bulgara', []),
      },
      {
        name: 'The same with two tags chosen',
        result: await typing('peso muerto rumano', ['glúteos', 'barra']),
      },
    ]
  } finally {
    await backend.stop()
  }
}
