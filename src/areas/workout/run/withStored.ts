import type { TaskWorkout } from '@/records/planning'
import type { SimpleItem, SupersetItem, WorkoutItem } from '@/records/training'
import { setAt, withBothEntries, withSet, type SetPlace } from '@/records/workout'
import { isRecord, merged, type Versions } from '@/store'
import { exercisesOf, setWords } from '../cards/exercises'
import type { Entered, Run, Summary } from './storedRun'

/**
 * Merges a run with the result that another device or the coach has sent since the run began. Where both have entered
 * something different for the same set or field, the run's entry is kept until somebody has decided.
 */
export function withStored(run: Run, workout: TaskWorkout, theirs: Entered, today: string) {
  const before = { comments: '', images: [], day: today, ...run.corrects?.summary }
  const ours = { ...before, ...run.summary }
  const sets = withBothEntries(workout, run.corrects?.items ?? [], run.items, theirs.items)
  const said = merged<Summary>(before, ours, theirs.summary)
  const entered: Entered = { items: sets.items, summary: said.value }
  const withClashingSetsOf = (from: WorkoutItem[], items: WorkoutItem[]) =>
    sets.clashes.reduce((all, at) => withSet(all, at, setAt(from, at)), items)

  /**
   * The run as it goes on from the newer result. Only for what clashes, `corrects` keeps the value before: otherwise the
   * run's older entries would count as corrections of the newer result, and replace it without a question.
   */
  const continued: Run = {
    ...run,
    ...entered,
    corrects: { items: withClashingSetsOf(sets.base, sets.theirs), summary: said.base },
    beganBeforeResult: run.beganBeforeResult || !run.corrects,
  }

  const clashes = [
    ...sets.clashes.map((at) => ({
      words: { label: nameOfSet(sets.items, at) },
      mine: setWords(setAt(sets.items, at)),
      theirs: setWords(setAt(sets.theirs, at)),
    })),
    // No question about the time taken, which each device measures by itself, nor about whether the result is shared:
    // neither is a text that could be lost.
    ...said.clashes.filter(({ mine }) => typeof mine !== 'boolean' && !isRecord(mine)),
  ]

  /** What to write into the run once somebody has decided whose entries count. */
  function decided(whose: keyof Versions): Pick<Run, 'items' | 'summary' | 'corrects'> {
    if (whose === 'mine') return { ...entered, corrects: theirs }
    const items = withClashingSetsOf(sets.theirs, sets.items)
    return { items, summary: merged(before, theirs.summary, ours).value, corrects: theirs }
  }

  return { entered, continued, clashes, decided }
}

function nameOfSet(items: WorkoutItem[], { position, member = 0, set }: SetPlace): string {
  const exercises = exercisesOf(items[position] as SimpleItem | SupersetItem, position)
  return `${exercises[member]!.name}, ${set + 1}º`
}
