import { emailOfLink, inCapitals, isInTeam, type Client } from '@/records'
import { postWelcome } from '@backend/areas/chat/posting'
import { sendAutomaticForms } from '@backend/areas/forms/sending'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { setTrainers } from '@backend/areas/sales/trainers'
import type { Context } from '@backend/engine'
import { trackForTeam, TRACKING_SERVER } from '@backend/outside/tracking'
import { openInvitations } from './joining'

/** What follows, once, when a professional has a new client: added by the team, signed up by a link, or paid for. */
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
  // Each finds him as the one before has left him.
  for (const follow of consequences) follow(context, context.store.Clients.get(_id)!)
}

function trackNewClient(context: Context, { _id, personalData, subscriptionData }: Client): void {
  if (personalData.demo) return
  trackForTeam(context, subscriptionData.professionalId, TRACKING_SERVER.subscription.PRO_NEW_CLI, {
    client_id: _id,
  })
}

/**
 * His invitation may have been mailed to another address than he has signed up with. One that was passed on stays open.
 * A collaborator looks after whom he has invited, or he would never see him.
 */
function closeInvitations(context: Context, { _id: clientId, subscriptionData, personalData }: Client): void {
  const { store, now } = context
  const { professionalId: team, collaboratorId = [] } = subscriptionData
  const { email, name, originURL } = personalData
  const invited = (address: string) => openInvitations(context, team, address)
  const byLink = invited(emailOfLink(originURL)).filter((guest) => guest.name === inCapitals(name))
  const accepted = [...invited(email), ...byLink]
  for (const { _id } of accepted) store.Guests.update(_id, { enrolledAt: now, clientId })
  const inviter = accepted.find(({ invitedBy }) => invitedBy)?.invitedBy
  if (inviter && collaboratorId.length === 0 && isInTeam(store.Professionals, team, inviter))
    setTrainers(context, clientId, [inviter])
}

/** Who has finished what he began on the sign-up form. */
export function dropLead(
  { store }: Context,
  { subscriptionData: { professionalId }, personalData: { email } }: Client,
): void {
  const lead = store.Leads.findOne({ professionalId, email })
  if (lead) store.Leads.remove(lead._id)
}
