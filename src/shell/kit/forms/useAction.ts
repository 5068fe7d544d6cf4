import { computed, getCurrentInstance, reactive, ref, shallowRef, type ComponentInternalInstance } from 'vue'
import type { UserAction } from '@/realtime'
import { asUserAction } from '@/shell/acts/acts'
import { nameInSight } from '@/shell/acts/named'
import { reached } from '@/shell/reached'
import type { Refusal } from '@/store'
import { reasonText } from '../alerts/reasonText'
import { removeToast, takeBackToast, toastFailure, toasts } from '../alerts/toasts'
import { draftsAround, draftsSettled } from '../drafts/settling'
import { isWithin, uploadsWithin } from './uploadsUnderWay'

export interface Action<Args extends unknown[] = []> {
  /** True when the work was done to its end: nothing failed, and it answered no `false`. Never rejected; a press while it is busy does nothing. */
  run(...args: Args): Promise<boolean>
  readonly busy: boolean
  /** A file of its component is on its way; the work would wait for it. */
  readonly uploading: boolean
  /** Why it failed, in words for people; empty otherwise. */
  readonly problem: string
  /** Why it was refused, for code. */
  readonly reason: string | undefined
  forgetProblem(): void
  /** How often it has done its work. */
  readonly done: number
  /** How many forms show the problem; without one it is told in a toast. */
  shownBy: number
  /** Whether something stands in the component that has the action. */
  covers(inner: ComponentInternalInstance): boolean
}

/** The components whose actions are at work. */
const atWork: (ComponentInternalInstance | null)[] = []

/** Whether an action of the component, or of one around it, is at work. */
export function isAtWork(component: ComponentInternalInstance | null): boolean {
  for (let around = component; around; around = around.parent) if (atWork.includes(around)) return true
  return false
}

/**
 * Something that people set off and wait for. What follows the awaited call happens only after a yes; whatever is
 * thrown becomes the problem that people read.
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
  /** What its work has objected to in words of its own, which no longer hold once it is tried again. */
  let ownErrorToasts: typeof toasts = []

  async function run(...args: Args): Promise<boolean> {
    if (busy.value) return false
    busy.value = true
    atWork.push(component)
    takeBackToast(action.problem)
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
      return true
    } catch (thrown) {
      error.value = thrown
      if (!action.reason) console.error(thrown)
      if (action.shownBy === 0) toastFailure(thrown)
      return false
    } finally {
      ownErrorToasts = toasts.filter((toast) => toast.look === 'danger' && !earlier.includes(toast))
      busy.value = false
      // What it leads to, such as another page, begins right after it.
      setTimeout(() => atWork.splice(atWork.indexOf(component), 1))
    }
  }

  /** Begins again with what somebody else has saved in the same moment. */
  async function workedOn(title: string, args: Args): Promise<unknown> {
    const sent = draftsAround(component)
    const act: UserAction = { title }
    for (const draft of sent) draft.hold(act)
    try {
      return await asUserAction(act, () => work(...args))
    } catch (error) {
      if (!act.heard || (error as Refusal).reason !== 'changed-meanwhile') throw error
    } finally {
      for (const draft of sent) draft.hold(undefined)
    }
    return (await draftsSettled(sent)) && workedOn(title, args)
  }

  /** Nothing is saved without a file that was meant to go with it; its own field says what became of it. */
  async function filesArrived(): Promise<boolean> {
    while (action.uploading) {
      if ((await Promise.all(uploadsWithin(component))).includes(false)) return false
      // The file has yet to travel from its field into the form.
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
    covers: (inner: ComponentInternalInstance) => isWithin(inner, component),
  })
  return action
}
