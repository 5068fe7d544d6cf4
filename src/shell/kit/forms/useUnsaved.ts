import { getCurrentInstance, inject, onScopeDispose, provide, type InjectionKey } from 'vue'
import { t } from '@/shell/language'
import { confirmed } from '../alerts/alert'
import { unsaved, type Unsaved } from '../dialogs/leaving'
import { isAtWork } from './useAction'

const lossKey: InjectionKey<() => boolean> = Symbol('loss')
const questionKey: InjectionKey<() => Promise<boolean>> = Symbol('question')
const keptKey: InjectionKey<boolean> = Symbol('kept')

/** Whoever leaves the component while this is true is asked first. Forms do so by themselves. */
export function useUnsaved(changed: () => boolean, ask?: () => Promise<boolean>): void {
  const component = getCurrentInstance()!
  const work: Unsaved = {
    element: () => component.proxy?.$el as Element | null,
    // What leads away while it is being saved belongs to the saving.
    changed: () => !isAtWork(component) && changed(),
    mayGo: ask ?? inject(questionKey, confirmedLoss),
    isKept: inject(keptKey, false),
  }
  unsaved.add(work)
  onScopeDispose(() => unsaved.delete(work))
}

/** For a component that knows better than its forms what would be lost. */
export function asksBeforeLeaving(changed: () => boolean): void {
  if (getCurrentInstance()) provide(lossKey, changed)
}

/** For forms that are only a search or a way in. */
export const neverAsksBeforeLeaving = () => asksBeforeLeaving(() => false)

/** What a form would lose: all that was entered, unless the component around it knows better. */
export const useLoss = (entered: () => boolean) => inject(lossKey, entered)

/** For a dialog that has words of its own for the question. */
export const setLeaveQuestion = (ask: () => Promise<boolean>) => provide(questionKey, ask)

/** For a component that offers its draft back after a reload, and gives it up when it is left. */
export const keepsDraftOverReload = () => provide(keptKey, true)

/** "Leave without saving?", in the words of all others. */
export const confirmedLoss = () =>
  confirmed({
    title: t('dashboard.swal.EXITCONFIRM'),
    text: t('dashboard.swal.EXITTEXT'),
    cancel: t('kit.form.KEEP_EDITING'),
    confirm: t('dashboard.swal.EXIT'),
    danger: true,
  })
