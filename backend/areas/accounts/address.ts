import { refuse, type Account } from '@/records'
import { dailyRation, leaderAround, senderOf } from '@backend/access'
import type { Context } from '@backend/engine'
import type { Login } from '@backend/engine/hidden'
import { accountByEmail } from './logins'
import { accountMail } from './mails'
import { countQuestion } from './questions'
import { isOutdated } from './signIn'

/** Each sends a mail to an address that nobody has to have proven. */
const moves = dailyRation('login addresses of', 10, 'moved-too-often')

/**
 * Gives the caller another address to sign in with. Its former one is told: whoever has found an open window and knows the
 * password must not take the account away unnoticed.
 */
export function moveLogin(context: Context & { user: Account; prepared: Login }, address: string): void {
  const { store, hidden, user, language, prepared } = context
  if (isOutdated(hidden, prepared)) refuse('wrong-password')
  countQuestion(context)
  const holder = accountByEmail(store, address)
  if (holder?._id === user._id) return
  if (holder) refuse('email-taken')
  moves.take(context, user._id)
  const sender = senderOf(context, leaderAround(context))
  context.mail({
    to: user.emails[0]!.address,
    sender,
    ...accountMail(user.profile.language ?? language, 'addressMoved', { sender: sender.name }),
  })
  store.Users.update(user._id, { emails: [{ address, verified: false }] })
  // A link that lies in the former mailbox must not open the account any more.
  hidden.Logins.update(user._id, { reset: undefined })
}
