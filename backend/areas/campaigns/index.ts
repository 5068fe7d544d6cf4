import { hasRole } from '@/records'
import { anybody } from '@backend/access'
import { publication } from '@backend/engine'

export const campaigns = {
  /** What the service announces to its professionals at the moment. */
  activeCampaigns: publication({
    who: anybody,
    args: [],
    run({ user, now }) {
      if (!hasRole(user, 'professional')) return []
      return [{ from: 'Campaigns', where: { $or: [{ endDate: null }, { endDate: { $gt: now } }] } }]
    },
  }),
}
