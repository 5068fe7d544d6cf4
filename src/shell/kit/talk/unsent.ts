import { Session } from '@/realtime'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The text that has been typed in a conversation or feed but not sent. */
    [key: `unsent_${string}`]: string
  }
}

export const unsentTo = (to: string) => Session.get(`unsent_${to}`) ?? ''

/** Stores an unsent text. It is still there after a reload, and after a log-out for the same user. */
export function typeTo(to: string, text: string): void {
  Session.keep(`unsent_${to}`)
  Session.set(`unsent_${to}`, text || undefined)
}

/** Puts a text that could not be sent back into its box, before what was typed there since. */
export const giveBack = (to: string, text: string) =>
  typeTo(to, [text, unsentTo(to)].filter(Boolean).join('\n'))
