import { inject, provide, type InjectionKey, type Ref } from 'vue'
import { canEditCalEvent, dayIn, type AnyTask, type CalendarEvent } from '@/records/planning'
import { quelvoSwal, useAction, useDraft } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, Professionals } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import { deleteTask } from '../changing/deleteTask'

/** What the viewer provides to the body of each kind of task. The body gets the record as its `task` prop. */
interface Viewer {
  /**
   * Called when something was done with the task. The viewer stays open if that would lose other unsaved text, unless
   * the task is gone (`isGone`).
   */
  close(isGone?: boolean): void
  /** True if the viewer was opened to continue unsaved work. */
  resuming: boolean
  /** The day that was entered for the task and is not saved yet. */
  typedDay: Ref<string | undefined>
}

const key: InjectionKey<Viewer> = Symbol()

export const provideViewer = (viewer: Viewer) => provide(key, viewer)

export const useViewer = () => inject(key)!

/** Deletes the task, and then closes the viewer. */
export function useDeleting(task: () => CalendarEvent) {
  const { close } = useViewer()
  return useAction(async () => (await deleteTask(task())) && close(true))
}

/** The task's day in its editor. One that was entered before the editor was opened is taken along. */
export function useEditedDay(task: () => CalendarEvent) {
  const { typedDay } = useViewer()
  const day = useDraft(() => dayIn(getTimeZone(), task().date))
  if (typedDay.value) day.value = typedDay.value
  typedDay.value = undefined
  return day
}

/** Whether the caller may edit the task. If not, a message says why. */
export function mayEdit(task: AnyTask): boolean {
  if (canEditCalEvent(caller(), task, Professionals)) return true
  void quelvoSwal({
    icon: 'error',
    title: t('payments.resume.EDIT'),
    text: t('clients.clientside.planification.NOPERMISION'),
    buttons: { confirm: { text: t('dashboard.swal.CONFIRM'), type: 'primary', closeModal: true } },
  })
  return false
}
