/*
 * Lets a professional set up, read, stop and announce the team's referral campaign, and tells
 * clients and visitors whether it runs. The calls for staff and clients find the campaign by team
 * through campaignOf, while the ambassador's link goes by campaign id. Saving and cancelling both
 * pass the terms through prepareCampaignDataForSave before they are stored. Currency, payer and
 * fee are set on the server, whatever the caller sends.
 */
import { isActiveClient, isPriceIn, preferencesOf, refuse, teamAround } from '@/records'
import { prepareCampaignDataForSave, rewardOffered, rewardText, rewardTypeOf } from '@/records/campaigns'
import { anybody, leaderOfCaller, teamLeader, theClient } from '@backend/access'
import { atStart, is, method, query } from '@backend/engine'
import { campaignOf } from './following'
import { notifyEmbassadors } from './notices'

/** The fee for each client whom a campaign brings. There is none while campaigns are in beta. */
const price = 0

/**
 * The ignored fields may be sent along, as by a form that returns the configuration it was given,
 * but saving overwrites both.
 */
const sentTerms = is.object({
  active: is.boolean,
  comission: is.object({
    rewardActive: is.boolean,
    referalReward: is.number(-999_999, 999_999),
    type: is.ignored(),
    quelvoComission: is.ignored<number>(),
  }),
  notification: is.object({
    notificationActive: is.boolean,
    enableChat: is.boolean,
    enableEmail: is.boolean,
  }),
})

/**
 * One query under two names, so both give the same answer. A team without a campaign gets false,
 * as if it were switched off.
 */
const ownIsActive = query({
  who: teamLeader,
  args: [],
  run: (context) => campaignOf(context, context.team)?.active ?? false,
})

/**
 * Accepts just the professional of the caller's own team, so a client can't ask about the campaign
 * of another.
 */
const ownProfessional = is.record('Professionals', (caller, { _id }) => _id === teamAround(caller))

export const configuration = {
  /** For data of older versions, in which rewards had no currency. */
  currenciesOfRewards: atStart(({ store }) => {
    // Once a campaign has a currency this filter no longer finds it, so running again at the next
    // start changes nothing. The other reward terms are written back along with the currency.
    for (const { _id, team, comission } of store.ReferalCampaigns.find({ 'comission.currency': null })) {
      const { currency } = preferencesOf(store.Professionals.get(team)).payments
      store.ReferalCampaigns.update(_id, { comission: { ...comission, currency } })
    }
  }),

  'referalCampaigns.campaign.active.byProf': ownIsActive,
  'referalCampaigns.campaign.isActive': ownIsActive,

  /** Whether the campaign behind an ambassador's link is running, for the page that the link opens. */
  'referalCampaigns.campaign.active.byId': query({
    who: anybody,
    args: [is.text()],
    run: ({ store }, campaignId) => store.ReferalCampaigns.get(campaignId)?.active ?? false,
  }),

  'referalCampaigns.campaign.exists': query({
    who: teamLeader,
    args: [],
    run: (context) => campaignOf(context, context.team) !== undefined,
  }),

  /** What a client needs to take part. Leads and archived clients are told that there is no campaign. */
  'referalCampaigns.campaign.forClient': query({
    who: theClient,
    args: [ownProfessional],
    run(context, { _id: team }) {
      const campaign = campaignOf(context, team)
      // No campaign, a stopped one and a client who isn't active all get the same answer, without
      // a campaign id.
      if (!campaign?.active || !isActiveClient(context.client))
        return { hasCampaign: false, hasReward: false }
      // There may be a campaign without a reward. Then hasReward is false and reward stays
      // undefined, but the client still gets the id he needs to take part.
      const reward = rewardOffered(campaign, preferencesOf(leaderOfCaller(context)).payments.currency)
      return {
        hasCampaign: true,
        hasReward: reward !== undefined,
        campaignId: campaign._id,
        reward: reward && rewardText(reward),
      }
    },
  }),

  /** Says who pays a reward that is earned now. The stored campaign says who did when it was saved. */
  'referalCampaigns.configuration.get': query({
    who: teamLeader,
    args: [],
    run(context) {
      const campaign = campaignOf(context, context.team)
      const type = rewardTypeOf(context.professional)
      // Only the answer gets the present type; the stored campaign is left as it is. Without a
      // campaign the result is undefined.
      return campaign && { ...campaign, comission: { ...campaign.comission, type } }
    },
  }),

  'referalCampaigns.configuration.getPrice': query({
    who: teamLeader,
    args: [],
    run: ({ professional }) => ({
      price,
      rewardPaymentType: rewardTypeOf(professional),
      currency: preferencesOf(professional).payments.currency,
    }),
  }),

  /** Saves the campaign, and notifies the clients if notices are switched on. */
  'referalCampaigns.configuration.save': method({
    who: teamLeader,
    args: [sentTerms],
    run(context, sent) {
      const { store, now, team, professional } = context
      const former = campaignOf(context, team)
      // Has to come before the write, while the stored campaign is still the former one. A first
      // save has nothing to compare with.
      if (former) context.refuseIfChangedSince(former)
      const { currency } = preferencesOf(professional).payments
      // An existing campaign keeps the fee it was saved with, even if price changes later. The ??
      // matters here, since a stored fee of 0 is a real value and must be kept.
      const ours = {
        currency,
        type: rewardTypeOf(professional),
        quelvoComission: former?.comission.quelvoComission ?? price,
      }
      // Ours is spread last, so its currency, type and fee win over what was sent.
      const terms = prepareCampaignDataForSave(
        { ...sent, comission: { ...sent.comission, ...ours } },
        professional,
      )
      const { rewardActive, referalReward } = terms.comission
      // Checks the prepared terms, since those are what gets stored, and does so before any write.
      // The amount is not checked while the reward is switched off.
      if (rewardActive && !isPriceIn(currency, referalReward)) refuse('invalid-price')
      // An update leaves the id, team and creation date alone, so links that carry the campaign's
      // id keep working.
      if (former) store.ReferalCampaigns.update(former._id, { ...terms, updatedAt: now })
      else
        store.ReferalCampaigns.insert({
          _id: context.newId(),
          team,
          ...terms,
          createdAt: now,
          updatedAt: now,
        })
      // Reads the campaign again because the notices need the stored record, with its id, and
      // after a first save former is undefined.
      if (terms.notification.notificationActive) notifyEmbassadors(context, campaignOf(context, team)!)
    },
  }),

  'referalCampaigns.configuration.cancelCampaign': method({
    who: teamLeader,
    args: [],
    run(context) {
      const campaign = campaignOf(context, context.team)
      if (!campaign) return
      // The campaign is switched off, not deleted, so its terms are still there and a later save
      // updates the same record.
      const stopped = prepareCampaignDataForSave({ ...campaign, active: false }, context.professional)
      context.store.ReferalCampaigns.update(campaign._id, { ...stopped, updatedAt: context.now })
    },
  }),

  'referalCampaigns.embassadors.notifyReminder': method({
    who: teamLeader,
    args: [],
    run(context) {
      const campaign = campaignOf(context, context.team)
      // The argument is worked out before the call, so a refusal comes before any notice is sent.
      // A team without a campaign is refused in the same way as one with notices off.
      notifyEmbassadors(
        context,
        campaign?.notification.notificationActive ? campaign : refuse('campaign-notices-off'),
      )
    },
  }),
}
