import { markRaw, shallowReactive, type Component } from 'vue'
import { toastFailure } from '../alerts/toasts'
import ComingDialog from './comingDialog.vue'

export interface OpenedDialog {
  id: number
  component: Component
  props: object
  /** Whether the dialog closes when the user leaves the page. A message of success, for example, stays open. */
  ofPage: boolean
  close(result?: unknown): void
}

type DialogComponent = abstract new (...args: never[]) => { $props: object }
type LazyDialog = () => Promise<{ default: DialogComponent }>
/** A dialog's component, or a function that imports it when the dialog is opened. */
type Dialog = DialogComponent | LazyDialog

type Loaded<D extends Dialog> = D extends () => Promise<{ default: infer C }> ? C : D
type AllPropsOf<D extends Dialog> =
  Loaded<D> extends abstract new (...args: never[]) => { $props: infer Props } ? Props : never
type PropsOf<D extends Dialog> = Omit<AllPropsOf<D>, 'onClose'>
type ResultOf<D extends Dialog> =
  AllPropsOf<D> extends { onClose?: (result: infer Result) => unknown } ? Result : undefined

/** The dialogs on screen; the newest, which lies on top, is the last. */
export const openedDialogs = shallowReactive<OpenedDialog[]>([])

let opened = 0

/**
 * The dialogs that are being loaded, each with the function that cancels it. They are found by the source text of their
 * `import()` function: each press creates a new function, so the functions themselves can't be compared.
 */
const loading = new Map<string, () => void>()

/** A waiting dialog is shown only after this time, because most dialogs load faster. */
const patienceMs = 1000

/**
 * Shows a dialog above everything else. Resolves with the result that the dialog passes to `emit('close', result)`,
 * or with `undefined` when it is dismissed.
 */
export async function openDialog<D extends Dialog>(
  dialog: D,
  ...[props]: object extends PropsOf<D> ? [PropsOf<D>?] : [PropsOf<D>]
): Promise<ResultOf<D> | undefined> {
  const component = isLazy(dialog) ? await loaded(dialog) : dialog
  if (!component) return undefined
  return new Promise((resolve) =>
    show(component as Component, props ?? {}, { closed: resolve as () => void }),
  )
}

/** Loads a dialog. On a slow connection a waiting dialog is shown, which the user can close to cancel. */
async function loaded(dialog: LazyDialog): Promise<DialogComponent | undefined> {
  const source = String(dialog)
  // A second press while the dialog loads must not open it twice.
  if (loading.has(source)) return undefined
  let isWanted = true
  let waiting: OpenedDialog | undefined
  const timer = setTimeout(() => {
    waiting = show(ComingDialog, {}, { closed: giveUp })
  }, patienceMs)
  function giveUp() {
    isWanted = false
    clearTimeout(timer)
    loading.delete(source)
  }
  loading.set(source, giveUp)
  try {
    const { default: component } = await dialog()
    return isWanted ? component : undefined
  } catch (error) {
    if (isWanted) toastFailure(error)
    return undefined
  } finally {
    clearTimeout(timer)
    if (isWanted) loading.delete(source)
    waiting?.close()
  }
}

export function show(
  component: Component,
  props: object,
  { ofPage = true, closed }: { ofPage?: boolean; closed(result?: unknown): void },
): OpenedDialog {
  const dialog: OpenedDialog = {
    id: ++opened,
    component: markRaw(component),
    props,
    ofPage,
    close(result) {
      const place = openedDialogs.indexOf(dialog)
      if (place === -1) return
      openedDialogs.splice(place, 1)
      closed(result)
    },
  }
  openedDialogs.push(dialog)
  return dialog
}

export function closeDialogsOfPage(): void {
  for (const dialog of openedDialogs.filter(({ ofPage }) => ofPage)) dialog.close()
  for (const giveUp of loading.values()) giveUp()
}

function isLazy(dialog: Dialog): dialog is LazyDialog {
  // Compiled single-file components are plain objects, not functions.
  return typeof dialog === 'function'
}
