import { NOTIFICATION_CHOICES } from '@/records'
import { ownAccount, theClient } from '@backend/access'
import { moveLogin } from '@backend/areas/accounts/address'
import { ownRecord } from '@backend/areas/accounts/ownRecord'
import { ownLogin } from '@backend/areas/accounts/signIn'
import { wellFormedEmail } from '@backend/areas/settings/profile'
import { atStart, is, method, publication, query } from '@backend/engine'

export const account = {
  clientByUserId: publication({
    who: theClient,
    args: [ownAccount],
    run: (context) => [ownRecord(context, context.client)],
  }),

  /**
   * Removes nothing, and only returns the present addresses. `addEmailClient` replaces the address in one step, so
   * nobody is ever left without one.
   */
  removeEmail: query({
    who: theClient,
    args: [wellFormedEmail],
    run: ({ user }) => user.emails.map(({ address }) => ({ address })),
  }),

  /** Changes the address with which the client signs in. All professionals who train him see the new one. */
  addEmailClient: method({
    who: theClient,
    args: [wellFormedEmail, is.secret()],
    prepare: (context, _address, password) => ownLogin(context, password),
    run: (context, address) => moveLogin(context, address),
  }),

  updateClientNtfSettings: method({
    who: theClient,
    args: [is.oneOf(NOTIFICATION_CHOICES)],
    run({ store, client, now }, choice) {
      if (choice === client.settings?.notifications) return
      const chosen = { 'settings.notifications': choice, 'settings.notificationsSince': now }
      store.Clients.update(client._id, chosen)
    },
  }),

  /**
   * For data of older versions, which mailed no messages until the client had chosen so: whoever has unread ones is
   * mailed about the next.
   */
  mailsBeforeAnyChoice: atStart(({ store, now }) => {
    const unmailed = { 'settings.notifications': null, 'settings.notificationsSince': null }
    for (const { _id } of store.Clients.find({ 'notifications.chat': true, ...unmailed }))
      store.Clients.update(_id, { 'settings.notificationsSince': now })
  }),
}
