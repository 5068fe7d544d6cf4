import { Attempts } from '@backend/access'
import { minuteMs, type WaitingContext } from '@backend/engine'

/** By network address, behind which a whole gym may be signing up, or a whole office adding clients. */
const ofVisitors = new Attempts(60, minuteMs / 6)
const ofAccounts = new Attempts(400, minuteMs / 10)

/** For each answer that tells whether an address is known here: nobody gets to know that of a whole list. */
export function countQuestion({
  user,
  address,
  now,
}: Pick<WaitingContext, 'user' | 'address' | 'now'>): void {
  const questions = user ? ofAccounts : ofVisitors
  questions.take(address, now)
}
