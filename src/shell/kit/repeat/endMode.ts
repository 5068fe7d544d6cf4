import { Session } from '@/realtime'
import type { RecurrenceChoice } from '@/records/planning'

export type EndMode = RecurrenceChoice['selectorRecurrency']

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The kind of end that was chosen for the last series. It is the default for the next one. */
    recurrencySelector: EndMode
  }
}
Session.keep('recurrencySelector')

export const lastEndMode = (): EndMode => Session.get('recurrencySelector') ?? 'weeksNumber'
export const keepEndMode = (mode: EndMode) => Session.set('recurrencySelector', mode)
