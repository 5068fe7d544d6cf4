import { markRaw, shallowReactive, type Component } from 'vue'
import { toast } from './toasts'
import { reasonText } from './reasonText'

/** A dialog on the stack; the newest lies on top. */
export interface OpenedDialog {
  id: number
  component: Component
  props: object
  close(result?: unknown): void
}

/** A dialog's component, or the import that brings it when it is first opened. */
type Dialog = (abstract new (...args: never[]) => { $props: object }) | LazyDialog
type LazyDialog = () => Promise<{ default: abstract new (...args: never[]) => { $props: object } }>

type Loaded<D extends Dialog> = D extends () => Promise<{ default: infer C }> ? C : D
type AllPropsOf<D extends Dialog> =
  Loaded<D> extends abstract new (...args: never[]) => { $props: infer Props } ? Props : never
type PropsOf<D extends Dialog> = Omit<AllPropsOf<D>, 'onClose'>
type ResultOf<D extends Dialog> =
  AllPropsOf<D> extends { onClose?: (result: infer Result) => unknown } ? Result : undefined

export const openedDialogs = shallowReactive<OpenedDialog[]>([])

let opened = 0

/**
 * Shows a dialog above everything else. The promise brings what it closes with (`emit('close', result)`), or nothing
 * when it is dismissed.
 */
export async function openDialog<D extends Dialog>(
  dialog: D,
  ...[props]: object extends PropsOf<D> ? [PropsOf<D>?] : [PropsOf<D>]
): Promise<ResultOf<D> | undefined> {
  try {
    const component = isLazy(dialog) ? (await dialog()).default : dialog
    return await new Promise((resolve) => push(component as Component, props ?? {}, resolve as () => void))
  } catch (error) {
    toast(reasonText(error), 'danger')
    return undefined
  }
}

export function push(component: Component, props: object, settle: (result?: unknown) => void): OpenedDialog {
  const dialog: OpenedDialog = {
    id: ++opened,
    component: markRaw(component),
    props,
    close(result) {
      const place = openedDialogs.indexOf(dialog)
      if (place === -1) return
      openedDialogs.splice(place, 1)
      settle(result)
    },
  }
  openedDialogs.push(dialog)
  return dialog
}

function isLazy(dialog: Dialog): dialog is LazyDialog {
  return typeof dialog === 'function' && !('setup' in dialog) && !('props' in dialog)
}
