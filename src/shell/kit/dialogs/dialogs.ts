import { markRaw, shallowReactive, type Component } from 'vue'
import { toastFailure } from '../alerts/toasts'
import ComingDialog from './comingDialog.vue'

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

/** Most dialogs are there sooner. */
const patienceMs = 1000

/**
 * Shows a dialog above everything else. The promise brings what it closes with (`emit('close', result)`), or nothing
 * when it is dismissed.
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

/** On a slow line people see that something comes, and may think better of it. */
async function loaded(dialog: LazyDialog): Promise<DialogComponent | undefined> {
  const source = String(dialog)
  // Who presses again while it loads wants no second one.
  if (loading.has(source)) return undefined
  loading.add(source)
  let isWanted = true
  let waiting: OpenedDialog | undefined
  const giveUp = () => {
    isWanted = false
    loading.delete(source)
  }
  const timer = setTimeout(() => {
    waiting = show(ComingDialog, {}, { closed: giveUp })
  }, patienceMs)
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

/** Dialogs belong to the page on which they were opened. */
export function closeDialogsOfPage(): void {
  for (const dialog of openedDialogs.filter(({ ofPage }) => ofPage)) dialog.close()
}

function isLazy(dialog: Dialog): dialog is LazyDialog {
  // Single-file components are records.
  return typeof dialog === 'function'
}
