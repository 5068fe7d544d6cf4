import { Session } from '@/realtime'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** What has been typed for a conversation or a feed, and not sent. */
    [key: `unsent_${string}`]: string
  }
}

export const unsentTo = (to: string) => Session.get(`unsent_${to}`) ?? ''

/** It outlives the page, and waits for its author when he has logged out. */
export function typeTo(to: string, text: string): void {
  Session.keep(`unsent_${to}`)
  Session.set(`unsent_${to}`, text || undefined)
}

/** What was being written to something that is gone goes on elsewhere. False when there was nothing. */
export function moveUnsent(from: string, to: string): boolean {
  const text = unsentTo(from)
  typeTo(from, '')
  if (text) giveBack(to, text)
  return text !== ''
}

/** What could not be sent stands in its box again, before whatever was typed there since. */
export const giveBack = (to: string, text: string) =>
  typeTo(to, [text, unsentTo(to)].filter(Boolean).join('\n'))
