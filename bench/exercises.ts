/*
 * Times a search through 5000 exercises that belong to the test backend's coach. The copies are
 * made from the platform's own exercises before the page connects, and each measurement subscribes
 * to the list with a search text, once without tags and once with two.
 */
import { platformExercises } from '@backend/areas/training/exercises/platform'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import type { Row } from './measure'
import { ownCopies, timeTyping } from './typing'

const number = 5000

function fill(context: Context): void {
  addStaff(context, 'coach')
  // The copies are named after the Spanish names, which fits the Spanish search texts and the
  // language `es` in the subscription.
  for (const exercise of ownCopies(platformExercises(), number, ({ name }) => name.es!))
    context.store.Exercises.insert(exercise)
}

/** The time from the request until the page has its list of exercises. */
export async function exerciseRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const page = await backend.open('coach')
    // The two rows below are awaited one after the other, so the searches do not slow each other
    // down.
    const typing = (word: string, tags: string[]) =>
      timeTyping(
        [word],
        (typed) => page.subscribe('allExercises', 20, typed, null, tags, 'and', 'es', 0, []),
        'exerciseAllCount',
      )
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
