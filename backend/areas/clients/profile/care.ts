/*
 * Lets staff tend single fields of a client outside the large account form. Where `ownClient` is
 * the argument, `run` gets the client's record instead of his id, so the methods read the stored
 * values from it.
 */
import { clearUnreadPurchases, isInTeam, mayEditClientInfo } from '@/records'
import { noChatLimit } from '@/records/clients/profile'
import { ownClient, staff, staffWho } from '@backend/access'
import { setTrainers } from '@backend/areas/sales/trainers'
import { is, method } from '@backend/engine'

/** Anything below zero means no limit. */
const messageCount = is.transformed(is.whole(-1e6, 1e6), (count) => Math.max(count, noChatLimit))

/** How the team looks after one client. */
export const care = {
  /** Removes trainers who have left the team from the client. */
  updateCollaboratorIdByClient: method({
    who: staff,
    args: [ownClient],
    run(context, { _id, subscriptionData: { collaboratorId = [] } }) {
      const { store, team } = context
      // The filter keeps the order, and it can only shorten the list, so equal lengths below mean
      // that there is nothing to write.
      const left = collaboratorId.filter((id) => isInTeam(store.Professionals, team, id))
      if (left.length < collaboratorId.length) setTrainers(context, _id, left)
    },
  }),

  updateConfigChatClient: method({
    who: staffWho(mayEditClientInfo),
    args: [ownClient, messageCount, messageCount],
    run({ store, refuseIfChangedSince: expectHeard }, client, numLimitChat, msgPendingSend) {
      expectHeard(client)
      // Both numbers replace the whole quota, so neither is derived from the other here.
      store.Clients.update(client._id, { 'subscriptionData.configChat': { numLimitChat, msgPendingSend } })
    },
  }),

  clearUnreadPurchases: method({ who: staff, args: [is.idOf(ownClient)], run: clearUnreadPurchases }),
}
