import { hasRole } from '@/records'
import { anybody } from '@backend/access'
import { query } from '@backend/engine'

const runningAt = (now: Date) => ({ $or: [{ endDate: null }, { endDate: { $gt: now } }] })

/** The home page shows the first campaign, which has to be the newest card. */
const cardsFirst = { type: -1, createdAt: -1 } as const

/** What the service announces to its professionals at the moment. */
export const campaigns = {
  'campaigns.getActiveCampaign': query({
    who: anybody,
    args: [],
    run({ store, user, now, language }) {
      if (!hasRole(user, 'professional')) return []
      const running = store.Campaigns.find(runningAt(now), { sort: cardsFirst })
      // A campaign without a text in the professional's language leads to pages that are not in his language either.
      return running.filter(({ title }) => !title || title[language])
    },
  }),
}
