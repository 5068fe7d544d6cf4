import { withoutPlan, type Account, type BegunSignUp } from '@/records'
import type { Context } from '@backend/engine'
import type { PasswordLink } from '@backend/engine/hidden'
import { isUnopened, takeRole, worksHere } from './logins'

/** A client who opens the application, or follows an invitation's link, has accepted it. */
export function acceptInvitation({ store, client }: Pick<Context, 'store' | 'client'>): void {
  if (!client?.subscriptionData.pendingInvitation) return
  store.Clients.update(client._id, {
    'subscriptionData.pendingInvitation': undefined,
    ...(client.subscriptionData.plan_name === withoutPlan.added && {
      'subscriptionData.plan_name': withoutPlan.guest,
    }),
  })
}

/** For somebody who has followed a mailed link. */
export function claimRecords(context: Context, account: Account): void {
  const { store } = context
  if (worksHere(context, account)) return
  for (const { address } of account.emails) {
    for (const { _id } of store.Clients.find({ userId: null, 'personalData.email': address })) {
      takeRole(context, account, 'client')
      store.Clients.update(_id, { userId: account._id })
    }
  }
}

/** What somebody has begun under an address that opens nothing yet. Who follows an invitation has come for that alone. */
export function begunUnder(
  context: Pick<Context, 'store'>,
  account: Account,
  { accepts, begun }: PasswordLink,
): BegunSignUp | undefined {
  return accepts || !isUnopened(context, account) ? undefined : (begun ?? account.signUp)
}

/** Only the form of a client belongs to a professional's address. */
export const kindOfSignUp = ({ subdomain }: BegunSignUp) => (subdomain ? 'client' : 'professional')

/** He wants a business of his own. Professionals who have added him meanwhile are left with nobody's record, as before he came. */
export function turnProfessional({ store }: Context, { _id: userId }: Account, signUp?: BegunSignUp): void {
  for (const { _id } of store.Clients.find({ userId })) store.Clients.update(_id, { userId: undefined })
  store.Users.update(userId, { roles: ['professional'], signUp })
}
