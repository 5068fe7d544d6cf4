import { shallowReactive, type ComponentInternalInstance } from 'vue'

type Component = ComponentInternalInstance | null

/** `arrived` is false for a file that failed or was called back. */
export const uploadsUnderWay = shallowReactive(new Set<{ by: Component; arrived: Promise<boolean> }>())

/** Of the component itself and of all that it shows. */
export function uploadsWithin(component: Component): Promise<boolean>[] {
  return [...uploadsUnderWay].filter(({ by }) => isWithin(by, component)).map(({ arrived }) => arrived)
}

/** Whether a component is the other one, or stands in what that one shows. */
export function isWithin(inner: Component, outer: Component): boolean {
  return !!inner && (inner === outer || isWithin(inner.parent, outer))
}
