import { inject, type InjectionKey, type ShallowRef } from 'vue'

/** How a dialog on the stack is closed from within. */
export const dismissKey: InjectionKey<() => void> = Symbol('dismiss')

/** The dialog around a component; what floats above the page has to be drawn inside it. */
export const layerKey: InjectionKey<Readonly<ShallowRef<HTMLElement | null>>> = Symbol('layer')

export function useLayer(): () => HTMLElement | 'body' {
  const layer = inject(layerKey, undefined)
  return () => layer?.value ?? 'body'
}
