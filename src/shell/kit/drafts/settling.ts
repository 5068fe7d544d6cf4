import { getCurrentInstance, type ComponentInternalInstance } from 'vue'
import type { UserAction } from '@/realtime'

interface Settling {
  settled(): Promise<boolean>
  /** While an act saves it, a draft stays as it was sent, whatever becomes of the record. */
  hold(act: UserAction | undefined): void
}

const drafts = new WeakMap<ComponentInternalInstance, Settling[]>()

export function addDraft(component: ComponentInternalInstance, draft: Settling): void {
  drafts.set(component, [...(drafts.get(component) ?? []), draft])
}

/** Those of the component itself, or else of the nearest one around it, whose editor it is a part of. */
export function draftsAround(component: ComponentInternalInstance | null): Settling[] {
  for (let around = component; around; around = around.parent) {
    const own = drafts.get(around)
    if (own) return own
  }
  return []
}

/** False when somebody has to decide first. */
export async function draftsSettled(drafts: Settling[]): Promise<boolean> {
  for (const { settled } of drafts) if (!(await settled())) return false
  return true
}

/** For an action that saves the drafts around it although no form shows it. */
export function useSettled(): () => Promise<boolean> {
  const component = getCurrentInstance()
  return () => draftsSettled(draftsAround(component))
}
