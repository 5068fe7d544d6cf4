import type { Demo } from '@backend/demo'
import { dayMs } from '@backend/engine'
import { campaignOf, referralActivated, referralCame } from './following'

/** By first names: whom each embassador has brought. Those who are leads in the demo are still waiting. */
const brought = {
  Eva: ['Olga', 'Victoria', 'Marlene', 'Hannah'],
  Carmen: ['Dennis', 'Greta', 'Tomás'],
  Pablo: ['Sergio', 'Marcos'],
  Núria: ['Rocío'],
}

/** Comes before the sales, whose payments settle the rewards. */
export function fillReferralCampaign(demo: Demo): void {
  const { store, teams } = demo
  const team = teams.coach._id
  const named = (name: string) =>
    store.Clients.findOne({ 'subscriptionData.professionalId': team, 'personalData.name': name })!

  demo.as(teams.coach, demo.day(-210)).call('referalCampaigns.configuration.save', {
    active: true,
    comission: { rewardActive: true, referalReward: 15 },
    notification: { notificationActive: false, enableChat: false, enableEmail: false },
  })
  // Switched on afterwards, or every chat of the demo would begin with the same notice.
  const campaignId = campaignOf(demo, team)!._id
  store.ReferalCampaigns.update(campaignId, {
    notification: { notificationActive: true, enableChat: true, enableEmail: true },
  })

  for (const [embassador, names] of Object.entries(brought)) {
    for (const { _id, status, createdAt } of names.map(named)) {
      referralCame(
        demo.as(teams.coach, createdAt),
        { team, campaignId, embassadorId: named(embassador)._id },
        _id,
      )
      if (status !== 'lead') referralActivated(demo.as(teams.coach, new Date(+createdAt + dayMs)), _id)
    }
  }
}
