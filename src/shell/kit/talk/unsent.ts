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

/** For each box, the texts at its beginning that could not be sent. */
const returned = new Map<string, string>()

/**
 * Puts a text that could not be sent back into its box, before what was typed there since. If several messages are
 * refused, they keep the order in which they were written.
 */
export function giveBack(to: string, text: string): void {
  const unsent = unsentTo(to)
  const earlier = returned.get(to)
  const isStillThere = earlier && `${unsent}\n`.startsWith(`${earlier}\n`)
  const notSent = isStillThere ? `${earlier}\n${text}` : text
  const typed = isStillThere ? unsent.slice(earlier.length + 1) : unsent
  returned.set(to, notSent)
  typeTo(to, typed ? `${notSent}\n${typed}` : notSent)
}
