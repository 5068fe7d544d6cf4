import { Session } from '@/realtime'
import type { RecurrenceChoice } from '@/records/planning'

export type EndMode = RecurrenceChoice['selectorRecurrency']

declare module '@/realtime/session' {
  interface SessionKeys {
    /** How the last series was told to end. */
    recurrencySelector: EndMode
  }
}
Session.keep('recurrencySelector')

export const lastEndMode = (): EndMode => Session.get('recurrencySelector') ?? 'weeksNumber'
export const keepEndMode = (mode: EndMode) => Session.set('recurrencySelector', mode)
