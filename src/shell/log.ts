import { Session } from '@/realtime'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** Set by hand in the console, to see the log of a built application. */
    showConsoleLogs: boolean
  }
}

export function log(...values: unknown[]): void {
  if (import.meta.env.DEV || Session.get('showConsoleLogs')) console.log(...values)
}
