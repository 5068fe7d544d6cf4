import { Attempts } from '@backend/access'
import { minuteMs, type ReadContext, type WaitingContext } from '@backend/engine'

/** By network address, behind which a whole gym may be signing up, or a whole office adding clients. */
const ofVisitors = new Attempts(60, minuteMs / 6)
const lookUps = new Attempts(100, minuteMs / 6)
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

/** For what a link names, and somebody could try out. */
export const countLookUp = ({ address, now }: ReadContext) => lookUps.take(address, now)
