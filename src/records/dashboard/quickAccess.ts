import type { Professional } from '../people'
import { hasRole, type Caller } from '../people/rights'
import { mayAccessSessions, mayAddClients, mayAddForms } from '../settings/rights'

/** In the order in which they are offered and kept. */
export const shortcutNames = [
  'addClient',
  'newWorkout',
  'newNutritionPlan',
  'newProgram',
  'newCardio',
  'shareFile',
  'sendForm',
  'scheduledSession',
  'newRecipe',
  'newAppointment',
  'newVideo',
  'addShopItem',
] as const

export type ShortcutName = (typeof shortcutNames)[number]

/** Those that somebody may see as buttons. */
export function allowedShortcuts(caller: Caller, leader: Professional | undefined): ShortcutName[] {
  const allowed: Partial<Record<ShortcutName, boolean>> = {
    addClient: mayAddClients(caller, leader),
    sendForm: mayAddForms(caller, leader),
    scheduledSession: mayAccessSessions(caller, leader),
    newAppointment: mayAccessSessions(caller, leader),
    addShopItem: hasRole(caller.user, 'professional'),
  }
  return shortcutNames.filter((name) => allowed[name] ?? true)
}

/** The shortcuts that can be chosen: the shop only once there is an account to sell through. */
export function offeredShortcuts(caller: Caller, leader: Professional | undefined): ShortcutName[] {
  const sells = Boolean(caller.professional?.paymentsData?.stripe_user_id)
  return allowedShortcuts(caller, leader).filter((name) => sells || name !== 'addShopItem')
}
