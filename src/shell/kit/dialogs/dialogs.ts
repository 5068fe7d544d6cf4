import { markRaw, shallowReactive, type Component } from 'vue'
import { toastFailure } from '../alerts/toasts'

export interface OpenedDialog {
  id: number
  component: Component
  props: object
  /** Closes when people leave the page. A word of success, say, goes with them to the next. */
  ofPage: boolean
  close(result?: unknown): void
}

type DialogComponent = abstract new (...args: never[]) => { $props: object }
type LazyDialog = () => Promise<{ default: DialogComponent }>
/** A dialog's component, or the import that brings it when it is first opened. */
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

/** The imports that are on their way, by what they say: each press makes a function of its own. */
const loading = new Set<string>()

/**
 * Shows a dialog above everything else. The promise brings what it closes with (`emit('close', result)`), or nothing
 * when it is dismissed.
 */
export async function openDialog<D extends Dialog>(
  dialog: D,
  ...[props]: object extends PropsOf<D> ? [PropsOf<D>?] : [PropsOf<D>]
): Promise<ResultOf<D> | undefined> {
  let component: DialogComponent
  const source = String(dialog)
  // Who presses again while it loads wants no second one.
  if (loading.has(source)) return undefined
  try {
    if (isLazy(dialog)) loading.add(source)
    component = isLazy(dialog) ? (await dialog()).default : dialog
  } catch (error) {
    toastFailure(error)
    return undefined
  } finally {
    loading.delete(source)
  }
  return new Promise((resolve) =>
    show(component as Component, props ?? {}, { closed: resolve as () => void }),
  )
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

/** Dialogs belong to the page on which they were opened. */
export function closeDialogsOfPage(): void {
  for (const dialog of openedDialogs.filter(({ ofPage }) => ofPage)) dialog.close()
}

function isLazy(dialog: Dialog): dialog is LazyDialog {
  // Single-file components are records.
  return typeof dialog === 'function'
}
