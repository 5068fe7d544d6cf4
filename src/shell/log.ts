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

/** Marks a line as written while a certain component is being worked on. */
export function devLog(component: string, message: unknown): void {
  if (import.meta.env.DEV)
    console.log(`%cIn Template ${component} --> log dev: ${String(message)}`, 'color: red')
}
