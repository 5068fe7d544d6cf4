import { computed, inject, provide, ref, type InjectionKey } from 'vue'
import { datesOfSeries, taskDate, type AnyTaskType, type RecurrenceChoice } from '@/records/planning'
import { showDone, defaultingTo } from '@/shell/kit'
import { getTimeZone, studioZone, today } from '@/shell/words/dates'
import { taskSender, type TaskContent } from './sendTasks'
import { trackNewTask } from './tracking'

interface Host {
  clientId: string
  /** Today unless given. */
  day?: string
  /** Whether the last day of a series, on which it ends, still gets a task. */
  addDay(): boolean
  /** False if the day or the repetition is invalid; the fields then show why. */
  isComplete(): boolean
  close(): void
}

const placingKey: InjectionKey<ReturnType<typeof providePlacing>> = Symbol()

/** What the cards of the dialog share: the client, the day and its repetition. */
export const usePlacing = () => inject(placingKey)!

export function providePlacing({ clientId, addDay, isComplete, close, ...opened }: Host) {
  const day = defaultingTo(() => opened.day ?? today())
  const repetition = ref<RecurrenceChoice>()
  const send = taskSender(clientId)

  function seriesOf(type: AnyTaskType, hour?: string) {
    const zone = getTimeZone()
    const start = taskDate(zone, type, day.value, hour)
    return { zone, ...(hour && { home: studioZone() }), start, addDay: addDay(), endsLater: true }
  }

  /**
   * The dates on which the task is to be added. Undefined if the day or the repetition is invalid; the fields then
   * show why.
   */
  function datesOf(type: AnyTaskType, hour?: string): Date[] | undefined {
    if (!isComplete()) return undefined
    const series = seriesOf(type, hour)
    return repetition.value ? datesOfSeries(repetition.value, series) : [series.start]
  }

  /**
   * Adds the tasks, closes the dialog and shows that it is done. For most cards, the add button has to do nothing
   * else.
   */
  async function place(
    tasks: TaskContent[],
    done: { title: string; text: string },
    hour?: string,
  ): Promise<void> {
    tasks.forEach(trackNewTask)
    const dates = datesOf(tasks[0]!.type, hour)
    if (!dates) return
    await send(tasks, dates)
    close()
    showDone(done.title, done.text)
  }

  const series = computed(() => (day.value ? seriesOf('workout') : undefined))
  const placing = { clientId, day, repetition, series, datesOf, send, place, close }
  provide(placingKey as symbol, placing)
  return placing
}
