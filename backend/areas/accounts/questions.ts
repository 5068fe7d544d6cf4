import { Attempts } from '@backend/access'
import { minuteMs, type ReadContext, type WaitingContext } from '@backend/engine'

/** By network address, behind which a whole gym may be signing up, or a whole office adding clients. */
const ofVisitors = new Attempts(60, minuteMs / 6)
const lookUps = new Attempts(100, minuteMs / 6)
const ofAccounts = new Attempts(400, minuteMs / 10)

/** What has been asked from where. Each step of a form asks about the same e-mail address again. */
const asked = new Set<string>()
const mostAsked = 100_000

/**
 * Comes before each answer, or refusal, that tells whether an e-mail address is known here: nobody gets to know that of a
 * whole list.
 */
export function countQuestion(
  { user, address, now }: Pick<WaitingContext, 'user' | 'address' | 'now'>,
  email: string,
): void {
  const question = `${address} ${email}`
  if (asked.has(question)) return
  const questions = user ? ofAccounts : ofVisitors
  questions.take(address, now)
  if (asked.size >= mostAsked) asked.clear()
  asked.add(question)
}

/** For what a link names, and somebody could try out. */
export const countLookUp = ({ address, now }: ReadContext) => lookUps.take(address, now)
