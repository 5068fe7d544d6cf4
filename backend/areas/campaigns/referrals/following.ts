import { preferencesOf, type Professional } from '@/records'
import { rewardOffered, rewardTypeOf, type ReferalCampaign, type ReferredClient } from '@/records/campaigns'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { is, type Context, type ReadContext, type Taken } from '@backend/engine'

/** What is stored of a referral, from the sign-up to the reward. */

export function campaignOf({ store }: ReadContext, team: string): ReferalCampaign | undefined {
  return store.ReferalCampaigns.findOne({ team })
}

/** The campaign and the ambassador that a sign-up link names. */
export const mgmData = is.optional(
  is.object({
    mgmCampaign: is.optional(is.text()),
    mgmClient: is.optional(is.text()),
    mgmSourceUrl: is.ignored(),
  }),
  {},
)

type Origin = Pick<ReferredClient, 'team' | 'campaignId' | 'embassadorId'>

/**
 * The referral that a sign-up link stands for, if it is valid. Anybody can make up a link, so the campaign must be
 * this professional's and the ambassador one of his clients. Either may have been deleted since the visitor began to
 * sign up.
 */
export function originOf(
  context: ReadContext,
  { _id: team }: Professional,
  email: string,
  { mgmCampaign, mgmClient }: Partial<Taken<typeof mgmData>>,
): Origin | undefined {
  const campaign = campaignOf(context, team)
  const { Clients, RemovedClients, Leads } = context.store
  const embassador = Clients.get(mgmClient) ?? RemovedClients.get(mgmClient)
  if (!campaign || campaign._id !== mgmCampaign) return undefined
  const begun = Leads.findOne({ professionalId: team, email })?.begunAt
  if (!campaign.active && !(begun && begun < campaign.updatedAt)) return undefined
  if (embassador?.subscriptionData.professionalId !== team) return undefined
  return { team, campaignId: campaign._id, embassadorId: embassador._id }
}

/** Marks somebody who has just signed up as a lead, until the professional makes him a client. */
export function makeLead(context: Context, origin: Origin, clientId: string): void {
  context.store.Clients.update(clientId, { status: 'lead' })
  keepBirthdays(context, clientId)
  referralCame(context, origin, clientId)
}

/**
 * Makes a lead a client, because he has bought something. That may be a free trial, so whoever brought him earns nothing
 * yet.
 */
export function makeClient(context: Context, leadId: string): void {
  const { Clients } = context.store
  if (Clients.get(leadId)?.status !== 'lead') return
  Clients.update(leadId, { status: undefined })
  keepBirthdays(context, leadId)
}

export function referralCame({ store, now, newId }: Context, origin: Origin, referedClientId: string): void {
  store.ReferredClients.insert({ _id: newId(), ...origin, referedClientId, createdAt: now })
}

/**
 * Called when the professional makes a lead a client, and whenever somebody has paid (`isByPayment`). The first time, it
 * notes the reward that the ambassador earns: what the campaign promises today, not what it promised when the lead came.
 */
export function referralActivated(context: Context, referedClientId: string, isByPayment = false): void {
  const { store, now } = context
  makeClient(context, referedClientId)
  const referral = openReferral(context, referedClientId)
  if (!referral) return
  const leader = store.Professionals.get(referral.team)!
  const campaign = campaignOf(context, leader._id)!
  const offered = rewardOffered(campaign, preferencesOf(leader).payments.currency)
  const earned = isSomebodyNew(context, referral) ? offered : undefined
  store.ReferredClients.update(referral._id, {
    activatedAt: now,
    comission: campaign.comission.quelvoComission,
    reward: earned && { ...earned, type: rewardTypeOf(leader), used: 0, paid: false, isByPayment },
  })
}

/**
 * Whether the ambassador has brought somebody new. He gets no reward for a second address of his own mailbox, nor for
 * somebody who has been a client before.
 */
function isSomebodyNew({ store }: Context, { team, embassadorId, referedClientId }: ReferredClient): boolean {
  const { email } = store.Clients.get(referedClientId)!.personalData
  const embassador = store.Clients.get(embassadorId) ?? store.RemovedClients.get(embassadorId)
  if (embassador && mailboxOf(embassador.personalData.email) === mailboxOf(email)) return false
  const formerly = { 'subscriptionData.professionalId': team, 'personalData.email': email }
  return store.RemovedClients.count({ ...formerly, status: { $ne: 'lead' } }) === 0
}

/** Mails to "eva+2@…" arrive at "eva@…", so both are the same mailbox. */
const mailboxOf = (email: string) => email.replace(/^([^+@]*)\+[^@]*@/, '$1@')

/** Called for every client who is deleted. Only the referral of somebody who has never paid is marked as lost. */
export function referralLost(context: Context, referedClientId: string): void {
  const referral = openReferral(context, referedClientId)
  if (referral) context.store.ReferredClients.update(referral._id, { deletedAt: context.now })
}

function openReferral({ store }: Context, referedClientId: string): ReferredClient | undefined {
  return store.ReferredClients.findOne({ referedClientId, activatedAt: null, deletedAt: null })
}
