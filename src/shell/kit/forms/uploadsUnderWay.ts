import { shallowReactive, type ComponentInternalInstance } from 'vue'

type Component = ComponentInternalInstance | null

/** The files that are being uploaded. `arrived` resolves with false if the upload failed or was cancelled. */
export const uploadsUnderWay = shallowReactive(new Set<{ by: Component; arrived: Promise<boolean> }>())

/** The uploads of the component itself and of all components within it. */
export function uploadsWithin(component: Component): Promise<boolean>[] {
  return [...uploadsUnderWay].filter(({ by }) => isWithin(by, component)).map(({ arrived }) => arrived)
}

/** Whether `inner` is the same component as `outer`, or lies within it. */
export function isWithin(inner: Component, outer: Component): boolean {
  return !!inner && (inner === outer || isWithin(inner.parent, outer))
}
