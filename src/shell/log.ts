import { Session } from '@/realtime'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** Set it by hand in the browser's console to see the log of a production build. */
    showConsoleLogs: boolean
  }
}

export function log(...values: unknown[]): void {
  if (import.meta.env.DEV || Session.get('showConsoleLogs')) console.log(...values)
}
