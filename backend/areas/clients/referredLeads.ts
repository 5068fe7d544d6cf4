import { refuse, type Client } from '@/records'
import {
  clientsByIds,
  ownClient,
  ownProfile,
  searchText,
  teamLeader,
  tickedClients,
  type StaffContext,
} from '@backend/access'
import { makeClient, referralActivated } from '@backend/areas/campaigns/referrals/following'
import { referredRows } from '@backend/areas/campaigns/referrals/lists'
import { atStart, is, method, type Context } from '@backend/engine'
import { forgetClient } from './forgetting'

const isLead = ({ status }: Client) => status === 'lead'

/**
 * Narrows "all": the search text of the list, the leads that were unticked, and how many leads the screen counted.
 */
const narrowing = is.optional(
  is.object({
    search: searchText,
    excludedLeads: is.optional(tickedClients, []),
    count: is.optional(is.number()),
  }),
  {},
)

/** Runs for the ticked leads, or with `all` for those that the list shows, and returns how many they were. */
const forMany = (act: (context: Context, lead: Client) => void) =>
  method({
    who: teamLeader,
    args: [tickedClients, is.optional(is.boolean, false), ownProfile, narrowing],
    run(context, ticked, all, _professional, { search, excludedLeads, count }) {
      const chosen = ownLeads(context, all ? listedLeads(context, search, excludedLeads) : ticked)
      // Another lead may have signed up since the list was drawn, whom the caller has not seen.
      if (all && count !== undefined && count !== chosen.length) refuse('leads-changed')
      for (const lead of chosen) act(context, lead)
      return chosen.length
    },
  })

function listedLeads(context: StaffContext, search: string, excluded: string[]): string[] {
  const left = new Set(excluded)
  return referredRows(context, search, 'lead')
    .map(({ referedClientId }) => referedClientId)
    .filter((id) => !left.has(id))
}

/** Leaves out leads who have become clients meanwhile. */
function ownLeads(context: StaffContext, ids: string[]): Client[] {
  return clientsByIds(context, ids).filter(isLead)
}

/** The lists send two ids, of which only the first is used. */
export const referredLeads = {
  /** For data of older versions, in which a lead who bought a plan stayed a lead. */
  payingLeads: atStart((context) => {
    for (const { _id } of context.store.Clients.find({ status: 'lead', 'subscriptionData.planActive': true }))
      makeClient(context, _id)
  }),

  'referalCampaigns.leads.activate': method({
    who: teamLeader,
    args: [ownClient, is.ignored()],
    run: (context, client) => referralActivated(context, client._id),
  }),

  'referalCampaigns.leads.delete': method({
    who: teamLeader,
    args: [ownClient, is.ignored()],
    run: (context, client) => forgetClient(context, isLead(client) ? client : refuse('no-longer-a-lead')),
  }),

  'referalCampaigns.leads.activateMassive': forMany((context, lead) => referralActivated(context, lead._id)),
  'referalCampaigns.leads.deleteMassive': forMany(forgetClient),
}
