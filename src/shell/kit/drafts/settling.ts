import type { ComponentInternalInstance } from 'vue'

interface Settling {
  settled(): Promise<boolean>
  /** While it is being saved a draft stays as it was sent, whatever becomes of the record; `false` ends that. */
  hold(held: boolean): void
}

/** By component, how each of its drafts is settled before a form sends it. */
export const draftsOf = new WeakMap<ComponentInternalInstance, Settling[]>()

/** False when somebody has to decide first. */
export async function draftsSettled(drafts: Settling[]): Promise<boolean> {
  for (const { settled } of drafts) if (!(await settled())) return false
  return true
}
