import { shallowReactive, type ComponentInternalInstance } from 'vue'

type Component = ComponentInternalInstance | null

/** `arrived` is false for a file that failed or was called back. */
export const uploadsUnderWay = shallowReactive(new Set<{ by: Component; arrived: Promise<boolean> }>())

/** Of the component itself and of all that it shows. */
export function uploadsWithin(component: Component): Promise<boolean>[] {
  const isWithin = (inner: Component): boolean => !!inner && (inner === component || isWithin(inner.parent))
  return [...uploadsUnderWay].filter(({ by }) => isWithin(by)).map(({ arrived }) => arrived)
}
