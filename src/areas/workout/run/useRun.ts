import {
  computed,
  getCurrentInstance,
  inject,
  provide,
  reactive,
  ref,
  shallowRef,
  watch,
  type InjectionKey,
} from 'vue'
import { executionDay, type TaskOf, type TimeSpent } from '@/records/planning'
import { itemsOf, withoutComments, type SetResult, type WorkoutItem } from '@/records/training'
import {
  allDoneUnlessTicked,
  cleanResultSets,
  closed,
  emptySet,
  hasEntry,
  isOpen,
  opened,
  setAt,
  showsSets,
  tickedAt,
  timeSpent,
  toggled,
  withEntries,
  withSet,
  type SetPlace,
} from '@/records/workout'
import { markRefused, wasRefused } from '@/shell/acts/refusedResults'
import { now } from '@/shell/clock'
import { asksWhoseCounts } from '@/shell/kit'
import { isClient } from '@/shell/live'
import { getTimeZone, today } from '@/shell/words/dates'
import { same } from '@/store'
import { useUnsentComments } from '../comments/unsent'
import { tellTimer } from '../timer/runningTimer'
import {
  forgetArrivedRun,
  isBeingCorrected,
  leftRun,
  useStoredRun,
  type Entered,
  type Run,
  type Summary,
} from './storedRun'
import { withStored } from './withStored'

type Task = TaskOf<'workout'>

const halfADay = 12 * 3_600_000
/** Longer than anybody rests between two sets. */
const longestRest = 3 * 3_600_000
/** How long a workout may go on after its last entry. What comes later, such as the way home, isn't training. */
const longestWithoutEntry = 3_600_000

const key: InjectionKey<ReturnType<typeof createRun>> = Symbol()

/** The workout on the screen, for every card and form inside it. */
export const useRun = () => inject(key)!

export function provideRun(task: () => Task) {
  const run = createRun(task)
  provide(key, run)
  return run
}

function createRun(task: () => Task) {
  forgetArrivedRun(task())
  const screen = getCurrentInstance()
  const stored = useStoredRun(task()._id)
  const byProfessional = !isClient()
  const lastSign = shallowRef(stored.value?.lastEntry ?? { at: now().getTime(), day: today() })
  const day = computed(() => stored.value?.lastEntry?.day ?? dayOfTraining())
  const finishing = ref(false)
  /** The items with which the form of a simple workout was opened, until something is ticked there. */
  const assumedDone = shallowRef<WorkoutItem[]>()
  const touched = ref(false)
  const elapsed = ref<TimeSpent>()
  /** The sets that were emptied by unticking them, to restore them if they are ticked again. */
  const emptied = new Map<string, SetResult>()

  /** A result's items as this screen shows them. */
  const forEditing = (items: WorkoutItem[]) => (byProfessional ? cleanResultSets(items) : items)

  const saved = computed((): Entered => {
    const { workout, completed } = task()
    const items = itemsOf(workout)
    return {
      items: completed ? forEditing(items) : items,
      summary: summaryOf(task(), day.value),
    }
  })
  const both = computed(
    () => stored.value && withStored(stored.value, task().workout, saved.value, day.value),
  )
  const entered = computed((): Entered => both.value?.entered ?? saved.value)
  const isStandard = computed(() => showsSets({ mode: task().workout.mode, exercises: entered.value.items }))
  /**
   * As shown on the screen. If nothing is ticked in a simple workout, the finishing form shows all of it as done. This is
   * stored only once the client ticks something there or sends it, because she may go back and begin to tick. A result
   * that is being corrected stays as it is: it may say that nothing was done.
   */
  const items = computed(() => {
    const assumed = finishing.value && !task().completed && assumedDone.value
    return assumed ? withEntries(task().workout, assumed) : entered.value.items
  })
  const summary = computed((): Summary => ({ time: elapsed.value, ...entered.value.summary }))

  /**
   * The day on which the training began: a workout that goes on past midnight counts for the day before. After a
   * pause of more than `longestRest` it is today.
   */
  function dayOfTraining(): string {
    const { at, day } = lastSign.value
    return now().getTime() - at < longestRest ? day : today()
  }

  const sign = () => (lastSign.value = { at: now().getTime(), day: dayOfTraining() })

  /** The run to which the next entry is added. */
  function current(): Run {
    const { completed } = task()
    if (both.value && (completed || stored.value?.corrects)) return both.value.continued
    const begun = { startDate: now().getTime(), summary: {}, ...(completed && { corrects: saved.value }) }
    return { ...begun, ...stored.value, items: entered.value.items }
  }

  function write(changes: Partial<Run>): void {
    const run = { ...current(), sent: false, ...changes }
    stored.value = { ...run, items: withoutComments(run.items) }
  }

  const isSent = computed(() => !!stored.value?.sent)
  /** How many results this page has sent that are not answered yet. */
  const unanswered = ref(0)
  // If the page was closed before the backend answered, the run is still stored. It is deleted once the task has its
  // result.
  watch(
    () => isSent.value && unanswered.value === 0 && task().completed && same(entered.value, saved.value),
    (hasArrived) => {
      if (hasArrived) stored.value = null
    },
    { immediate: true },
  )

  function isTicked(at: SetPlace): boolean {
    const set = setAt(items.value, at)
    return hasEntry(set) && !isOpen(set)
  }

  function enterItems(changed: WorkoutItem[]): void {
    touched.value = true
    assumedDone.value = undefined
    write({ items: changed, lastEntry: sign() })
  }

  const enter = (at: SetPlace, set: SetResult, ticked: boolean) =>
    enterItems(withSet(items.value, at, ticked && hasEntry(set) ? set : opened(set)))

  function tick(at: SetPlace): void {
    const [set, place] = [setAt(items.value, at), JSON.stringify(at)]
    if (isTicked(at)) {
      emptied.set(place, set)
      enter(at, emptySet, true)
    } else enter(at, (!hasEntry(set) && emptied.get(place)) || tickedAt(items.value, at), true)
  }

  /**
   * Until now, or until the last entry if the workout is finished much later. Undefined after half a day or more: the
   * training was interrupted then, and the client enters the time himself.
   */
  function timeTaken(): TimeSpent | undefined {
    const { startDate, lastEntry } = stored.value!
    const present = now().getTime()
    const isFinishedLater = lastEntry && present - lastEntry.at >= longestWithoutEntry
    const spent = (isFinishedLater ? lastEntry.at : present) - startDate
    return spent < halfADay ? timeSpent(spent) : undefined
  }

  /** All that a run has, also where its summary has only what was changed. */
  const enteredIn = ({ items, summary }: Run): Entered => ({
    items: closed(items),
    summary: { comments: '', images: [], day: day.value, ...summary },
  })

  /** Deletes the run if it still has the same entries as `before` a call, whose answer may come late. */
  function forget(before: Run | null): void {
    const run = stored.value
    if (run?.startDate === before?.startDate && same(run && enteredIn(run), before && enteredIn(before)))
      stored.value = null
  }

  async function settled(): Promise<boolean> {
    const { clashes = [], decided } = both.value ?? {}
    if (clashes.length === 0) return true
    const whose = await asksWhoseCounts(clashes)
    if (whose) write(decided!(whose))
    return !!whose && settled()
  }

  return reactive({
    task: computed(task),
    /** What is kept on this device; null if nothing was begun. */
    stored,
    byProfessional,
    /** True if this is a group's publication, of which the client has no task of his own yet. */
    isPreview: task()._id === task().calEventCommunityOrigin,
    isStandard,
    items,
    summary,
    finishing,
    comments: useUnsentComments(task()._id),
    begun: computed(() => byProfessional || !!stored.value),
    /** The team's screen begins at once, but nothing is under way until something has been entered. */
    isUnderWay: computed(() => !!stored.value),
    /** True if the result has been sent. The page can then be closed without losing anything. */
    isSent,
    isTicked,

    begin() {
      sign()
      write({})
    },
    type: (at: SetPlace, typed: Partial<SetResult>) =>
      enter(at, { ...setAt(items.value, at), ...typed }, isTicked(at)),
    tick,
    note: (changes: Partial<Summary>) => write({ summary: { ...current().summary, ...changes } }),

    toggle: (position: number) => enterItems(toggled(items.value, position)),

    moveToForm() {
      tellTimer({ do: 'stop' })
      assumedDone.value = isStandard.value || isSent.value ? undefined : allDoneUnlessTicked(items.value)
      write({
        items: closed(items.value),
        // Opening the form enters nothing new.
        sent: isSent.value && !wasRefused(task()._id),
      })
      const isTimed = !byProfessional && !task().completed
      // A result that was sent keeps its time when its form is opened again.
      const sentTime = isSent.value ? stored.value?.sentTime : undefined
      elapsed.value = isTimed ? (sentTime ?? timeTaken()) : undefined
      finishing.value = true
    },

    /**
     * When somebody of the team leaves the workout unfinished, its start becomes now: the question whether to
     * continue names that time.
     */
    markLeft() {
      if (byProfessional && touched.value && isStandard.value && !isSent.value)
        write({ startDate: now().getTime() })
    },

    /** Returns the run as it is sent, for `markArrived`. */
    handOver(): Run {
      markRefused(task()._id, false)
      write({ items: closed(items.value), sent: true, sentTime: summary.value.time })
      unanswered.value++
      return stored.value!
    },

    /** The result that was handed over has been refused. */
    takeBack() {
      unanswered.value--
      if (stored.value) stored.value = { ...stored.value, sent: false }
    },

    /** Asks whose entries count where another device has entered something different. False if nobody has decided. */
    settled,

    /**
     * The result that was `sent` has arrived. What the client has entered since stays, and is compared with this result:
     * with an older one, what she has corrected would count as somebody else's change.
     */
    markArrived(sent: Run) {
      unanswered.value--
      forget(sent)
      const run = stored.value
      // A screen that was left never gets the new result: it would take the sets in `sent` for removed ones.
      if (screen?.isUnmounted) return
      // The client may also have begun the workout anew.
      if (run?.startDate !== sent.startDate) return
      const beganBeforeResult = run.beganBeforeResult || !run.corrects
      const corrects = { ...enteredIn(sent), items: forEditing(sent.items) }
      stored.value = { ...run, corrects, beganBeforeResult }
    },

    forget,
  })
}

/**
 * When the client began what is still unsent on this device although the workout is completed by now, usually because
 * the coach has entered a result meanwhile. Undefined if the result has everything, or lacks only a correction. What is
 * left of a result that has arrived is dropped.
 */
export function unsentSince(task: Task): Date | undefined {
  forgetArrivedRun(task)
  const run = leftRun(task._id)
  if (!run || isBeingCorrected(task._id)) return undefined
  const saved = { items: itemsOf(task.workout), summary: summaryOf(task, today()) }
  const withResult = (one: Run) => {
    const { items, summary } = withStored(one, task.workout, saved, today()).entered
    return { items: closed(items), summary }
  }
  // Not compared with the result as it is stored, which has fewer sets if the coach has planned more since.
  const result = withResult({ startDate: 0, items: [], summary: {} })
  return same(withResult(run), result) ? undefined : new Date(run.startDate)
}

function summaryOf({ workout, shareWithGroup }: Task, today: string): Summary {
  const { comments = '', rpe, rate, time, dateCompleted } = workout.resultGeneral ?? {}
  return {
    comments,
    rpe: rpe ? String(rpe) : undefined,
    rate: rate || undefined,
    ...(time && { time }),
    day: dateCompleted ? executionDay(getTimeZone(), dateCompleted) : today,
    // Some results have a single photo instead of a list.
    images: [workout.images ?? []].flat(),
    share: shareWithGroup ?? undefined,
  }
}
