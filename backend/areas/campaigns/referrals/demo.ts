import type { Demo } from '@backend/demo'
import { dayMs } from '@backend/engine'
import { campaignOf, referralActivated, referralCame } from './following'

/** Whom each ambassador has brought, by first names. Clients who are leads in the demo still have to be activated. */
const brought = {
  Eva: ['Olga', 'Victoria', 'Marlene', 'Hannah'],
  Carmen: ['Dennis', 'Greta', 'Tomás'],
  Pablo: ['Sergio', 'Marcos'],
  Núria: ['Rocío'],
}

/** Has to run before the demo's sales, since their payments settle the rewards. */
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
  // Notices are switched on afterwards. Otherwise every chat of the demo would begin with the same one.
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
