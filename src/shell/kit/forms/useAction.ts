import { computed, getCurrentInstance, reactive, ref, shallowRef, type ComponentInternalInstance } from 'vue'
import type { UserAction } from '@/realtime'
import { asUserAction } from '@/shell/acts/acts'
import { nameInSight } from '@/shell/acts/named'
import { t } from '@/shell/language'
import { reached } from '@/shell/reached'
import { recovered } from '@/shell/waiting/recovered'
import type { Refusal } from '@/store'
import { reasonText } from '../alerts/reasonText'
import { removeToast, toast, toastFailure, toasts } from '../alerts/toasts'
import { draftsAround, draftsSettled } from '../drafts/settling'
import { isWithin, uploadsWithin } from './uploadsUnderWay'

export interface Action<Args extends unknown[] = []> {
  /**
   * Resolves with true when the work has succeeded, and with false when it failed or returned `false` itself. It
   * never rejects. A call while the action is busy does nothing.
   */
  run(...args: Args): Promise<boolean>
  readonly busy: boolean
  /** Whether a file is being uploaded within the action's component. The work waits for such files. */
  readonly uploading: boolean
  /** Why the action failed, in words for users; empty otherwise. */
  readonly problem: string
  /** The code of the refusal, such as `not-found`. */
  readonly reason: string | undefined
  forgetProblem(): void
  /** How often the work has succeeded. */
  readonly done: number
  /** How many forms show the problem. When there is none, a toast shows it. */
  shownBy: number
  /**
   * Whether something was entered after the work had begun, and so wasn't sent. Forms set it. If the form closes after a
   * success, a toast then says so. Work that knows better can change it.
   */
  enteredLate: boolean
  /** Whether `inner` is the component that has the action, or lies within it. */
  covers(inner: ComponentInternalInstance): boolean
}

/** The components whose actions are running. */
const atWork: (ComponentInternalInstance | null)[] = []

/**
 * Whether an action of the component, or of one around it, is running. One that still waits for its files isn't: if the
 * page is left then, nothing is saved.
 */
export function isAtWork(component: ComponentInternalInstance | null): boolean {
  for (let around = component; around; around = around.parent)
    if (atWork.includes(around) && uploadsWithin(around).length === 0) return true
  return false
}

/**
 * Work that a user starts and waits for, such as saving. An error thrown by the work ends it and becomes the
 * `problem` that the user reads.
 *
 *     const save = useAction(async () => {
 *       await qvCall('createNewTag', { _tagName: name.value })
 *       emit('close')
 *     })
 *
 * Hand it to `<FormDialog>`, `<ActionForm>` or `<ActionButton>`, or call `save.run()`.
 */
export function useAction<Args extends unknown[] = []>(work: (...args: Args) => unknown): Action<Args> {
  const component = getCurrentInstance()
  const busy = ref(false)
  const error = shallowRef<unknown>()
  const done = ref(0)
  /** Error toasts that have appeared during the work. They are removed at the next try. */
  let ownErrorToasts: typeof toasts = []

  async function run(...args: Args): Promise<boolean> {
    if (busy.value) return false
    busy.value = true
    atWork.push(component)
    ownErrorToasts.forEach(removeToast)
    const earlier = [...toasts]
    error.value = undefined
    const title = nameInSight()
    try {
      if (!(await filesArrived())) return false
      await reached()
      if (action.shownBy > 0 && !(await draftsSettled(draftsAround(component)))) return false
      if ((await workedOn(title, args)) === false) return false
      done.value++
      // The form closes only after this tick, and “Perfect!” would take the toast back.
      if (action.enteredLate) setTimeout(tellOfLateEntry)
      return true
    } catch (thrown) {
      error.value = thrown
      if (!action.reason) console.error(thrown)
      if (action.shownBy === 0) toastFailure(thrown)
      return false
    } finally {
      ownErrorToasts = toasts.filter((toast) => toast.look === 'danger' && !earlier.includes(toast))
      busy.value = false
      // What the work leads to, such as another page, begins right afterwards and still belongs to it.
      setTimeout(() => atWork.splice(atWork.indexOf(component), 1))
    }
  }

  /**
   * Does the work. If somebody else has saved the same record in the meantime, the drafts are brought up to date and
   * the work is done again.
   */
  async function workedOn(title: string, args: Args): Promise<unknown> {
    const sent = draftsAround(component)
    const act: UserAction = { title }
    for (const draft of sent) draft.hold(act)
    try {
      // What may wait for a connection, such as a finished workout, is stored on the device at once.
      if (!act.to) await recovered()
      action.enteredLate = false
      return await asUserAction(act, () => work(...args))
    } catch (error) {
      if (!act.heard || (error as Refusal).reason !== 'changed-meanwhile') throw error
    } finally {
      for (const draft of sent) draft.hold(undefined)
    }
    return (await draftsSettled(sent)) && workedOn(title, args)
  }

  /** A form that is still open says nothing: it may have sent nothing at all, for example because a name is taken. */
  function tellOfLateEntry(): void {
    if (action.shownBy === 0) toast(t('kit.draft.ENTERED_SINCE'))
  }

  /**
   * Waits for the files that are being uploaded. If one fails, nothing is saved, because the file was meant to go
   * with it; the file's own field shows the error.
   */
  async function filesArrived(): Promise<boolean> {
    while (action.uploading) {
      if ((await Promise.all(uploadsWithin(component))).includes(false)) return false
      // The field hands the uploaded file to the form only after this tick.
      await new Promise((resolve) => setTimeout(resolve))
    }
    return true
  }

  const action: Action<Args> = reactive({
    run,
    busy,
    uploading: computed(() => uploadsWithin(component).length > 0),
    problem: computed(() => (error.value ? reasonText(error.value) : '')),
    reason: computed(() => (error.value as { reason?: string } | undefined)?.reason),
    forgetProblem: () => (error.value = undefined),
    done,
    shownBy: 0,
    enteredLate: false,
    covers: (inner: ComponentInternalInstance) => isWithin(inner, component),
  })
  return action
}
