import { inject, provide, type InjectionKey } from 'vue'
import { canEditCalEvent, type AnyTask, type CalendarEvent } from '@/records/planning'
import { quelvoSwal, useAction } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, Professionals } from '@/shell/live'
import { deleteTask } from '../changing/deleteTask'

/** What the viewer offers the body of a kind, which gets the record as its `task`. */
interface Viewer {
  /** Called when something is done. What else was typed in the viewer keeps it open, unless its task is gone. */
  close(isGone?: boolean): void
  /** It was opened to go on with unsaved work. */
  resuming: boolean
}

const key: InjectionKey<Viewer> = Symbol()

export const provideViewer = (viewer: Viewer) => provide(key, viewer)

export const useViewer = () => inject(key)!

/** The viewer closes with the task that it shows. */
export function useDeleting(task: () => CalendarEvent) {
  const { close } = useViewer()
  return useAction(async () => (await deleteTask(task())) && close(true))
}

/** Asked before anything is edited; a no is explained. */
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
