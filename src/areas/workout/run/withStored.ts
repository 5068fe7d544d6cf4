import type { TaskWorkout } from '@/records/planning'
import type { SimpleItem, SupersetItem, WorkoutItem } from '@/records/training'
import { setAt, withBothEntries, withSet, type SetPlace } from '@/records/workout'
import { isRecord, merged, type Versions } from '@/store'
import { exercisesOf, setWords } from '../cards/exercises'
import type { Entered, Run, Summary } from './storedRun'

/**
 * A run together with the result that another device, or the coach, has sent since it began. Where both have entered the
 * same, ours stands until somebody has decided.
 */
export function withStored(run: Run, workout: TaskWorkout, theirs: Entered, today: string) {
  const before = { comments: '', images: [], day: today, ...run.corrects?.summary }
  const ours = { ...before, ...run.summary }
  const sets = withBothEntries(workout, run.corrects?.items ?? [], run.items, theirs.items)
  const said = merged<Summary>(before, ours, theirs.summary)
  const entered: Entered = { items: sets.items, summary: said.value }

  const clashes = [
    ...sets.clashes.map((at) => ({
      words: { label: nameOfSet(sets.items, at) },
      mine: setWords(setAt(sets.items, at)),
      theirs: setWords(setAt(sets.theirs, at)),
    })),
    // Each device takes the time by itself, and whom to show it to is no text that could be lost.
    ...said.clashes.filter(({ mine }) => typeof mine !== 'boolean' && !isRecord(mine)),
  ]

  /** The run that goes on from theirs. */
  function decided(whose: keyof Versions): Pick<Run, 'items' | 'summary' | 'corrects'> {
    if (whose === 'mine') return { ...entered, corrects: theirs }
    const items = sets.clashes.reduce((all, at) => withSet(all, at, setAt(sets.theirs, at)), sets.items)
    return { items, summary: merged(before, theirs.summary, ours).value, corrects: theirs }
  }

  return { entered, clashes, decided }
}

function nameOfSet(items: WorkoutItem[], { position, member = 0, set }: SetPlace): string {
  const exercises = exercisesOf(items[position] as SimpleItem | SupersetItem, position)
  return `${exercises[member]!.name}, ${set + 1}º`
}
