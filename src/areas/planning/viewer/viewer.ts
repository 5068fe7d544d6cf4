import { inject, provide, type InjectionKey } from 'vue'
import { canEditCalEvent, type AnyTask, type CalendarEvent } from '@/records/planning'
import { quelvoSwal, useAction } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, Professionals } from '@/shell/live'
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
}

const key: InjectionKey<Viewer> = Symbol()

export const provideViewer = (viewer: Viewer) => provide(key, viewer)

export const useViewer = () => inject(key)!

/** Deletes the task, and then closes the viewer. */
export function useDeleting(task: () => CalendarEvent) {
  const { close } = useViewer()
  return useAction(async () => (await deleteTask(task())) && close(true))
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
