import {
  inject,
  onScopeDispose,
  shallowReactive,
  watch,
  type InjectionKey,
  type Ref,
  type ShallowRef,
} from 'vue'

/** How a dialog on the stack is closed from within. */
export const dismissKey: InjectionKey<() => void> = Symbol('dismiss')

type Layer = Readonly<ShallowRef<HTMLElement | null>>

/**
 * The dialog around a component. While a dialog is open the browser lets nobody reach what lies outside it, so menus
 * and hints are drawn inside the dialog that they belong to.
 */
export const layerKey: InjectionKey<Layer> = Symbol('layer')

/** All dialogs that are open, the newest last. */
export const layers = shallowReactive<HTMLDialogElement[]>([])

/** Menus and panels that are open, by what closes them. */
export const popups = shallowReactive(new Set<Ref<boolean>>())

/** What going back does while nothing lies on the page: a form returns to the step before. */
export const stepsBack = shallowReactive(new Set<() => void>())

/** Where a menu or hint is drawn. Going back closes it while it is `open`. */
export function useLayer(open?: Ref<boolean>): () => HTMLElement | 'body' {
  if (open) watch(open, (isOpen) => (isOpen ? popups.add(open) : popups.delete(open)))
  onScopeDispose(() => open && popups.delete(open))
  const layer = inject(layerKey, undefined)
  return () => layer?.value ?? 'body'
}
