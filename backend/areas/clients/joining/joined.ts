import { collaboratorOfLink, emailOfLink, inCapitals, type Client } from '@/records'
import { presentMember } from '@backend/access'
import { postWelcome } from '@backend/areas/chat/posting'
import { sendAutomaticForms } from '@backend/areas/forms/sending'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { setTrainers } from '@backend/areas/sales/trainers'
import type { Context } from '@backend/engine'
import { trackForTeam, TRACKING_SERVER } from '@backend/outside/tracking'
import { openInvitations } from './joining'

/**
 * Runs once for each new client of a professional, whether the team has added him, or
 * he has signed up or bought something.
 */
// prettier-ignore
const consequences: ((context: Context, client: Client) => void)[] = [
  closeInvitations,
  dropLead,
  postWelcome,
  sendAutomaticForms,
  (context, { _id }) => keepBirthdays(context, _id),
  trackNewClient,
]

export function clientJoined(context: Context, { _id }: Client): void {
  // Each step reads the client again, because the one before may have changed him.
  for (const follow of consequences) follow(context, context.store.Clients.get(_id)!)
}

function trackNewClient(context: Context, { _id, personalData, subscriptionData }: Client): void {
  if (personalData.demo) return
  trackForTeam(context, subscriptionData.professionalId, TRACKING_SERVER.subscription.PRO_NEW_CLI, {
    client_id: _id,
  })
}

/**
 * Marks the client's invitations as accepted, also one that was mailed to another address than he has signed up with;
 * one that he has followed under another name stays open, because it was passed on to him.
 */
function closeInvitations(context: Context, { _id: clientId, subscriptionData, personalData }: Client): void {
  const { store, now } = context
  const { professionalId: team } = subscriptionData
  const { email, name, originURL } = personalData
  const invited = (address: string) => openInvitations(context, team, address)
  const byLink = invited(emailOfLink(originURL)).filter((guest) => guest.name === inCapitals(name))
  const accepted = [...invited(email), ...byLink]
  for (const { _id } of accepted) store.Guests.update(_id, { enrolledAt: now, clientId })
  assignInviter(context, clientId, accepted.find(({ invitedBy }) => invitedBy)?.invitedBy)
}

/**
 * A collaborator who has invited a client, or has shared the link by which the client signs up, looks after the client
 * if nobody else does: he would never see the client otherwise. If he has left the team, his successor does.
 */
export function assignInviter(context: Context, clientId: string, invitedBy?: string): void {
  const { store } = context
  const { personalData, subscriptionData } = store.Clients.get(clientId)!
  const { professionalId: team, collaboratorId = [] } = subscriptionData
  const inviter = presentMember(context, team, invitedBy ?? collaboratorOfLink(personalData.originURL))
  if (collaboratorId.length === 0 && inviter) setTrainers(context, clientId, [inviter])
}

/** Removes the lead of a person who has completed the sign-up form. */
export function dropLead(
  { store }: Context,
  { subscriptionData: { professionalId }, personalData: { email } }: Client,
): void {
  const lead = store.Leads.findOne({ professionalId, email })
  if (lead) store.Leads.remove(lead._id)
}
