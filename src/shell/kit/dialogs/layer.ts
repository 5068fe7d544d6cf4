import { inject, shallowReactive, type InjectionKey, type ShallowRef } from 'vue'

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

export function useLayer(): () => HTMLElement | 'body' {
  const layer = inject(layerKey, undefined)
  return () => layer?.value ?? 'body'
}
