import { hasRole } from '@/records'
import { anybody } from '@backend/access'
import { publication, query } from '@backend/engine'

const runningAt = (now: Date) => ({ $or: [{ endDate: null }, { endDate: { $gt: now } }] })

/** What the service announces to its professionals at the moment. */
export const campaigns = {
  activeCampaigns: publication({
    who: anybody,
    args: [],
    run: ({ user, now }) =>
      hasRole(user, 'professional') ? [{ from: 'Campaigns', where: runningAt(now) }] : [],
  }),

  'campaigns.getActiveCampaign': query({
    who: anybody,
    args: [],
    run: ({ store, user, now }) =>
      hasRole(user, 'professional') ? store.Campaigns.find(runningAt(now)) : [],
  }),
}
