import { computed, inject, provide, reactive, ref, watch, type InjectionKey } from 'vue'
import { dayIn, executionDay, type TaskOf, type TimeSpent } from '@/records/planning'
import { itemsOf, modeOf, withoutComments, type SetResult } from '@/records/training'
import {
  allDoneUnlessTicked,
  cleanResultSets,
  emptySet,
  filledFrom,
  hasEntry,
  setAt,
  tickedOff,
  timeSpent,
  toggled,
  withEntries,
  withSet,
  type SetPlace,
} from '@/records/workout'
import { now } from '@/shell/clock'
import { isClient } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import { useUnsentComments } from '../comments/unsent'
import { tellTimer } from '../timer/runningTimer'
import { useStoredRun, type Run, type Summary } from './storedRun'

type Task = TaskOf<'workout'>

const key: InjectionKey<ReturnType<typeof createRun>> = Symbol()

/** The workout on the screen, for every card and form inside it. */
export const useRun = () => inject(key)!

export function provideRun(task: () => Task) {
  const run = createRun(task)
  provide(key, run)
  return run
}

function createRun(task: () => Task) {
  const stored = useStoredRun(task()._id)
  const byProfessional = !isClient()
  // Who trains into the night has trained on the day on which he opened the workout.
  const today = dayIn(getTimeZone(), now())
  const finishing = ref(false)
  const touched = ref(false)
  const elapsed = ref<TimeSpent>()

  const isStandard = computed(() => modeOf(task().workout) === 'standard')
  const items = computed(() => {
    const { workout, completed } = task()
    if (stored.value) return withEntries(workout, stored.value.items)
    return byProfessional && completed ? cleanResultSets(itemsOf(workout)) : itemsOf(workout)
  })
  const unticked = computed(() => stored.value?.unticked ?? [])
  const summary = computed((): Summary => ({
    time: elapsed.value,
    ...summaryOf(task(), today),
    ...stored.value?.summary,
  }))

  function write(changes: Partial<Run>): void {
    const run = {
      startDate: now().getTime(),
      corrects: task().completed,
      unticked: [],
      summary: {},
      ...stored.value,
      items: items.value,
      sent: false,
      ...changes,
    }
    stored.value = { ...run, items: withoutComments(run.items) }
  }

  const isSent = computed(() => !!stored.value?.sent)
  // The page on which it was finished was closed before the answer came.
  watch(
    () => isSent.value && task().completed && !stored.value?.corrects,
    (hasArrived) => hasArrived && (stored.value = null),
    { immediate: true },
  )

  // Finished on another device, or by the coach, while it is open here: this one goes on from both.
  watch(
    () => !!stored.value && !stored.value.corrects && !isSent.value && task().completed,
    (isElsewhere) =>
      isElsewhere && write({ items: filledFrom(itemsOf(task().workout), items.value), corrects: true }),
    { immediate: true },
  )

  const nameOf = ({ position, member = 0, set }: SetPlace) => [position, member, set].join()
  const isTicked = (at: SetPlace) => hasEntry(setAt(items.value, at)) && !unticked.value.includes(nameOf(at))

  function enter(at: SetPlace, set: SetResult, ticked: boolean): void {
    const others = unticked.value.filter((name) => name !== nameOf(at))
    touched.value = true
    write({ items: withSet(items.value, at, set), unticked: ticked ? others : [...others, nameOf(at)] })
  }

  return reactive({
    task: computed(task),
    byProfessional,
    /** A group's publication stands in for a task that is not made yet. */
    isPreview: task()._id === task().calEventCommunityOrigin,
    isStandard,
    items,
    summary,
    finishing,
    comments: useUnsentComments(task()._id),
    begun: computed(() => byProfessional || !!stored.value),
    /** Nothing of it is lost or left to do, whatever becomes of this page. */
    isSent,
    isTicked,

    begin: () => write({}),
    type: (at: SetPlace, typed: Partial<SetResult>) =>
      enter(at, { ...setAt(items.value, at), ...typed }, isTicked(at)),
    tick: (at: SetPlace) => enter(at, isTicked(at) ? emptySet : tickedOff(setAt(items.value, at)), true),
    note: (changes: Partial<Summary>) => write({ summary: { ...stored.value?.summary, ...changes } }),

    toggle(position: number) {
      touched.value = true
      write({ items: toggled(items.value, position) })
    },

    moveToForm() {
      tellTimer({ do: 'stop' })
      write({ items: isStandard.value ? items.value : allDoneUnlessTicked(items.value), unticked: [] })
      const isTimed = !byProfessional && !task().completed
      elapsed.value = isTimed ? timeSpent(now().getTime() - stored.value!.startDate) : undefined
      finishing.value = true
    },

    /** The team's run is offered again under the moment at which it was left. */
    markLeft() {
      if (byProfessional && touched.value && isStandard.value && !isSent.value)
        write({ startDate: now().getTime() })
    },

    handOver: () => write({ sent: true }),

    forget() {
      stored.value = null
    },
  })
}

function summaryOf({ workout, shareWithGroup }: Task, today: string): Summary {
  const { comments = '', rpe, rate, time, dateCompleted } = workout.resultGeneral ?? {}
  return {
    comments,
    rpe: rpe ? String(rpe) : undefined,
    rate: rate || undefined,
    ...(time && { time }),
    day: dateCompleted ? executionDay(getTimeZone(), dateCompleted) : today,
    // A single photo may be stored without its list.
    images: [workout.images ?? []].flat(),
    share: shareWithGroup ?? undefined,
  }
}
