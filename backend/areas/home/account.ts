import { NOTIFICATION_CHOICES, refuse } from '@/records'
import { ownAccount, theClient } from '@backend/access'
import { accountByEmail } from '@backend/areas/accounts/logins'
import { ownRecord } from '@backend/areas/clients/ownRecord'
import { wellFormedEmail } from '@backend/areas/settings/profile'
import { is, method, publication, query } from '@backend/engine'

export const account = {
  clientByUserId: publication({
    who: theClient,
    args: [ownAccount],
    run: (context) => [ownRecord(context, context.client)],
  }),

  /** Only says what would go. `addEmailClient` swaps the address in one step, so nobody is ever left without one. */
  removeEmail: query({
    who: theClient,
    args: [wellFormedEmail],
    run: ({ user }) => user.emails.map(({ address }) => ({ address })),
  }),

  /** The address with which he signs in, and which everybody he trains with has of him. */
  addEmailClient: method({
    who: theClient,
    args: [wellFormedEmail],
    run({ store, hidden, user }, address) {
      const holder = accountByEmail(store, address)
      if (holder && holder._id !== user._id) refuse('email-taken')
      for (const { _id } of store.Clients.find({ userId: user._id }))
        store.Clients.update(_id, { 'personalData.email': address })
      if (holder) return
      store.Users.update(user._id, { emails: [{ address, verified: false }] })
      // A link that lies in the former mailbox must not open the account any more.
      hidden.Logins.update(user._id, { reset: undefined })
    },
  }),

  updateClientNtfSettings: method({
    who: theClient,
    args: [is.oneOf(NOTIFICATION_CHOICES)],
    run({ store, client }, choice) {
      store.Clients.update(client._id, { 'settings.notifications': choice })
    },
  }),
}
