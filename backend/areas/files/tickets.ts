import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto'
import { fileAddress, maySeeFile, refuse } from '@/records'
import { signedIn } from '@backend/access'
import { is, minuteMs, query } from '@backend/engine'

/**
 * The phone app opens documents in the phone's browser, which doesn't have the application's cookie. A ticket in the
 * address takes its place.
 */

const secret = randomBytes(32)
const lastsMs = 5 * minuteMs

const seal = (...parts: string[]) => createHmac('sha256', secret).update(parts.join('\n')).digest('hex')

export const tickets = {
  /** Returns an address that opens this one document for some minutes, as long as the caller may see it. */
  documentAddress: query({
    who: signedIn,
    args: [is.id],
    run(caller, id) {
      const file = caller.store.Documents.get(id)
      if (!file || !maySeeFile(caller, 'Documents', file, caller.store)) refuse('not-found')
      const path = fileAddress('Documents', id)
      const [user, until] = [caller.user._id, String(caller.now.getTime() + lastsMs)]
      return `${path}?${new URLSearchParams({ user, until, ticket: seal(path, user, until) })}`
    },
  }),
}

export function userOfTicket(address: string, now: Date): string | undefined {
  const [path = '', query] = address.split('?')
  const { user = '', until = '', ticket = '' } = Object.fromEntries(new URLSearchParams(query))
  if (!(Number(until) > now.getTime())) return undefined
  const [given, right] = [Buffer.from(ticket), Buffer.from(seal(path, user, until))]
  return given.length === right.length && timingSafeEqual(given, right) ? user : undefined
}
