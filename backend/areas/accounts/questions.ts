import { Attempts } from '@backend/access'
import { minuteMs, type ReadContext, type WaitingContext } from '@backend/engine'

/** Counted by network address, behind which a whole gym may be signing up, or a whole office adding clients. */
const ofVisitors = new Attempts(60, minuteMs / 6)
const lookUps = new Attempts(100, minuteMs / 6)
const ofAccounts = new Attempts(400, minuteMs / 10)

/**
 * Which e-mail addresses were asked about from where. Each step of a form asks about
 * the same one again, which counts once.
 */
const asked = new Set<string>()
const mostAsked = 100_000

/**
 * Call it before each answer or refusal that tells whether an e-mail address is registered, so that nobody can find
 * that out for a whole list.
 */
export function countQuestion(
  { user, address, now }: Pick<WaitingContext, 'user' | 'address' | 'now'>,
  email: string,
): void {
  const question = `${address} ${email}`
  if (asked.has(question)) return
  const questions = user ? ofAccounts : ofVisitors
  questions.use(address, now)
  if (asked.size >= mostAsked) asked.clear()
  asked.add(question)
}

/** Call it before answering what a link names, because somebody could try out many. */
export const countLookUp = ({ address, now }: ReadContext) => lookUps.use(address, now)
