import {
  getCurrentInstance,
  inject,
  onScopeDispose,
  shallowReactive,
  watch,
  type InjectionKey,
  type Ref,
  type ShallowRef,
} from 'vue'

/** The function with which a component closes the dialog that it is in. */
export const dismissKey: InjectionKey<() => void> = Symbol('dismiss')

type Layer = Readonly<ShallowRef<HTMLElement | null>>

/**
 * The dialog around a component. While a dialog is open, the browser blocks everything outside it. So menus and hints
 * have to be drawn inside the dialog that they belong to.
 */
export const layerKey: InjectionKey<Layer> = Symbol('layer')

/** The elements of all open dialogs, the newest last. */
export const layers = shallowReactive<HTMLDialogElement[]>([])

/** The open menus and panels. Each is a ref that closes it when it is set to false. */
export const popups = shallowReactive(new Set<Ref<boolean>>())

interface StepBack {
  element(): Element | null
  back(): void
}

export const stepsBack = shallowReactive(new Set<StepBack>())

/**
 * While `hasStepBefore` returns true, the browser's Back calls `back` instead of leaving the component's page or
 * closing its dialog.
 */
export function useStepBack(hasStepBefore: () => boolean, back: () => void): void {
  const component = getCurrentInstance()!
  const step = { element: () => component.proxy?.$el as Element | null, back }
  watch(hasStepBefore, (has) => (has ? stepsBack.add(step) : stepsBack.delete(step)), { immediate: true })
  onScopeDispose(() => stepsBack.delete(step))
}

/** Returns the element in which to draw a menu or hint. While `open` is true, the browser's Back closes it. */
export function useLayer(open?: Ref<boolean>): () => HTMLElement | 'body' {
  if (open) watch(open, (isOpen) => (isOpen ? popups.add(open) : popups.delete(open)))
  onScopeDispose(() => open && popups.delete(open))
  const layer = inject(layerKey, undefined)
  return () => layer?.value ?? 'body'
}
