import { withoutPlan, type Account, type BegunSignUp } from '@/records'
import type { Context } from '@backend/engine'
import type { PasswordLink } from '@backend/engine/backendRecords'
import { isUnopened, takeRole, worksHere } from './logins'

/** A client who opens the application, or follows an invitation's link, has accepted it. */
export function acceptInvitation({ store, client, now }: Pick<Context, 'store' | 'client' | 'now'>): void {
  if (!client?.subscriptionData.pendingInvitation) return
  store.Clients.update(client._id, {
    'subscriptionData.pendingInvitation': undefined,
    'subscriptionData.joinedAt': now,
    'settings.notificationsSince': now,
    ...(client.subscriptionData.plan_name === withoutPlan.added && {
      'subscriptionData.plan_name': withoutPlan.guest,
    }),
  })
}

/** Gives somebody who has followed a mailed link the client records with his address. */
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

/**
 * The sign-up that was begun with the account's address, if the account is not in use yet. Somebody who follows an
 * invitation has come for that alone.
 */
export function begunUnder(
  context: Pick<Context, 'store'>,
  account: Account,
  { accepts, begun }: PasswordLink,
): BegunSignUp | undefined {
  return accepts || !isUnopened(context, account) ? undefined : (begun ?? account.signUp)
}

/** Only the sign-up form of a client belongs to a professional's subdomain. */
export function kindOfSignUp({ subdomain, invitation }: BegunSignUp) {
  if (subdomain) return 'client'
  return invitation ? 'team' : 'professional'
}

/**
 * The account's owner opens a business of his own. Professionals who have added him as a client keep his record
 * without a login, as before he came.
 */
export function turnProfessional({ store }: Context, { _id: userId }: Account, signUp?: BegunSignUp): void {
  for (const { _id } of store.Clients.find({ userId })) store.Clients.update(_id, { userId: undefined })
  store.Users.update(userId, { roles: ['professional'], signUp })
}
