import type { ComponentInternalInstance } from 'vue'

/** By component, how each of its drafts is settled before a form sends it. */
export const draftsOf = new WeakMap<ComponentInternalInstance, (() => Promise<boolean>)[]>()

/** False when somebody has to decide first. */
export async function draftsSettled(component: ComponentInternalInstance | null): Promise<boolean> {
  for (const settled of (component && draftsOf.get(component)) ?? []) if (!(await settled())) return false
  return true
}
