import type { MethodContext } from '../method'
import type { Preferences } from './preferences'

type Chooser = Pick<MethodContext, 'store' | 'professional' | 'refuseIfChangedSince'>

/**
 * Stores a group whole: the compiler names the preference that its call leaves out. One that the caller may leave out
 * is undefined then, and stays as it is.
 */
export const setPreferences = <Group extends keyof Preferences>(
  context: Chooser,
  group: Group,
  chosen: { [Field in keyof Preferences[Group]]: Preferences[Group][Field] | undefined },
) => setSomePreferences(context, group, chosen)

/** For a call that is about a part of its group: what it leaves out, or sends as undefined, stays as it is. */
export function setSomePreferences<Group extends keyof Preferences>(
  { store, professional, refuseIfChangedSince: expectHeard }: Chooser,
  group: Group,
  chosen: Partial<Preferences[Group]>,
): void {
  expectHeard?.(professional!)
  const fields = Object.entries(chosen)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => [`preferences.${group}.${name}`, value])
  store.Professionals.update(professional!._id, Object.fromEntries(fields))
}

export function printConfig(context: MethodContext, workout: boolean, nutriPlan: boolean): void {
  setPreferences(context, 'print', { workout, nutriPlan })
}

export function notifyConfig(context: MethodContext, calEvent: boolean, renewal: boolean): void {
  setPreferences(context, 'notify', { calEvent, renewal })
}

export const mostVisibleDays = 89
export const longestObjective = 22
export const longestObjectiveDescription = 50

/** Where a professional works with clients. */
export const BUSINESS_LOCATIONS = ['online', 'inPerson', 'both'] as const

/** How many messages a client may send in a month, and how many of them are left; -1 for no limit. */
export interface ChatAllowance {
  numLimitChat: number
  msgPendingSend: number
}

/** What is left under a new limit in the middle of a month: messages that were sent under the old one still count. */
export function allowanceUnder(limit: number, before: ChatAllowance | undefined): ChatAllowance {
  if (limit < 0) return { numLimitChat: -1, msgPendingSend: -1 }
  const sent = before && before.numLimitChat >= 0 ? before.numLimitChat - before.msgPendingSend : 0
  return { numLimitChat: limit, msgPendingSend: Math.max(0, limit - Math.max(0, sent || 0)) }
}
