import { getCurrentInstance, inject, onScopeDispose, provide, type InjectionKey } from 'vue'
import { t } from '@/shell/language'
import { confirmed } from '../alerts/alert'
import { unsaved, type Unsaved } from '../dialogs/leaving'
import { isAtWork } from './useAction'

const lossKey: InjectionKey<() => boolean> = Symbol('loss')
const questionKey: InjectionKey<() => Promise<boolean>> = Symbol('question')
const keptKey: InjectionKey<boolean> = Symbol('kept')

/** Asks users before they leave the component while `changed` is true. Forms call this by themselves. */
export function useUnsaved(changed: () => boolean, ask?: () => Promise<boolean>): void {
  const component = getCurrentInstance()!
  const work: Unsaved = {
    element: () => component.proxy?.$el as Element | null,
    // While an action is saving, a change of page is part of it, so nobody is asked.
    changed: () => !isAtWork(component) && changed(),
    mayGo: ask ?? inject(questionKey, confirmedLoss),
    isKept: inject(keptKey, false),
  }
  unsaved.add(work)
  onScopeDispose(() => unsaved.delete(work))
}

/** Replaces, for all forms within the component, the test whether something would be lost. */
export function asksBeforeLeaving(changed: () => boolean): void {
  if (getCurrentInstance()) provide(lossKey, changed)
}

/** For forms where nothing can be lost, such as a search or a log-in. */
export const neverAsksBeforeLeaving = () => asksBeforeLeaving(() => false)

/** The test whether a form would lose something: `entered`, unless a component around it has set its own. */
export const useLoss = (entered: () => boolean) => inject(lossKey, entered)

/** Replaces the question that the forms within the component ask before they are left. */
export const setLeaveQuestion = (ask: () => Promise<boolean>) => provide(questionKey, ask)

/** For a component that offers its draft again after a reload, but drops it when the user leaves. */
export const keepsDraftOverReload = () => provide(keptKey, true)

/** Asks "Leave without saving?" in the usual words. */
export const confirmedLoss = () =>
  confirmed({
    title: t('dashboard.swal.EXITCONFIRM'),
    text: t('dashboard.swal.EXITTEXT'),
    cancel: t('kit.form.KEEP_EDITING'),
    confirm: t('dashboard.swal.EXIT'),
    danger: true,
  })
