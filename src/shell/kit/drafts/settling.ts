import { getCurrentInstance, type ComponentInternalInstance } from 'vue'
import type { UserAction } from '@/realtime'

interface Settling {
  settled(): Promise<boolean>
  /**
   * While an action saves the draft, changes of the record don't change the draft. Call it without an action to end
   * this.
   */
  hold(act: UserAction | undefined): void
}

const drafts = new WeakMap<ComponentInternalInstance, Settling[]>()

export function addDraft(component: ComponentInternalInstance, draft: Settling): void {
  drafts.set(component, [...(drafts.get(component) ?? []), draft])
}

/** The drafts of the component itself, or else of the nearest component around it that has any. */
export function draftsAround(component: ComponentInternalInstance | null): Settling[] {
  for (let around = component; around; around = around.parent) {
    const own = drafts.get(around)
    if (own) return own
  }
  return []
}

/** Brings all drafts up to date (`Draft.settled`). False if the user hasn't decided a conflict. */
export async function draftsSettled(drafts: Settling[]): Promise<boolean> {
  for (const { settled } of drafts) if (!(await settled())) return false
  return true
}

/** For actions without a form that save the drafts around them: call the returned function before saving. */
export function useSettled(): () => Promise<boolean> {
  const component = getCurrentInstance()
  return () => draftsSettled(draftsAround(component))
}
