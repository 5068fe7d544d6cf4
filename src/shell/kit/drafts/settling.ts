import type { ComponentInternalInstance } from 'vue'
import type { Act } from '@/realtime'

interface Settling {
  settled(): Promise<boolean>
  /** While an act saves it, a draft stays as it was sent, whatever becomes of the record. */
  hold(act: Act | undefined): void
}

/** By component, how each of its drafts is settled before a form sends it. */
export const draftsOf = new WeakMap<ComponentInternalInstance, Settling[]>()

/** False when somebody has to decide first. */
export async function draftsSettled(drafts: Settling[]): Promise<boolean> {
  for (const { settled } of drafts) if (!(await settled())) return false
  return true
}
