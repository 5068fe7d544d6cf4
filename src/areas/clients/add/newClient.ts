import { inCapitals, refuse, type ArgumentOf, type ClientService } from '@/records'
import { servicesToStore, usualServices } from '@/records/clients/profile'
import { randomId } from '@/store'
import { ownProfessional } from '@/shell/account/account'
import { invitationBrand, offerLink } from '@/shell/account/invitations'
import { teamMembers } from '@/shell/account/team'
import { API_USER } from '@/shell/api/user'
import { callWhileLoading } from '@/shell/kit'
import { getAppliedLanguage } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { converMetricSystem } from '@/shell/words/units'
import { TRACKING_EVENTS } from '../tracking'

/** How somebody becomes a client: added at once, or by a link that is mailed or shared. */
export type Category = 'noInvitation' | 'sendInvitation' | 'sendPlan' | 'sendLink'

/** The dialog's result: a new client, or the link of an invitation. */
export type Added = { clientId: string; name: string; surname: string } | { link: string }

/** The form's values, with weight and height in the units of the signed-in user. */
export interface ClientForm {
  email: string
  name: string
  surname: string
  /** The id of the plan that comes with the invitation. */
  plan?: string
  tags: string[]
  services: ClientService[]
  gender: '' | 'female' | 'male'
  birthdate: string
  weight?: number
  height?: number
  collaboratorId: string[]
}

export function emptyForm(): ClientForm {
  const leader = ownProfessional()
  return {
    email: '',
    name: '',
    surname: '',
    tags: [],
    services: leader ? usualServices(leader.personalData) : [],
    gender: '',
    birthdate: '',
    collaboratorId: [],
  }
}

export function personOf({ email, name, surname }: ClientForm) {
  return { name: name.trim(), surname: surname.trim(), email: email.trim().toLowerCase() }
}

export async function createClient(form: ClientForm): Promise<Added> {
  const { email, name, surname } = personOf(form)
  const team = ownProfessional()!._id
  const { canContinue } = await API_USER.checkEmailConditionToSignup(email, team)
  if (!canContinue) refuse('client-email-taken')
  analyticsTrack(TRACKING_EVENTS.clients.list.PRO_CLI_CREATE_SAVE, { method: 'cli_add_without_invitation' })
  await qvCall('accounts.user.create', email, randomId(), team)
  const clientId = await callWhileLoading('createClient', recordOf(form), team, email, 'clientInvitation')
  return { clientId, name, surname }
}

function recordOf(form: ClientForm): ArgumentOf<'createClient'> {
  const { gender, birthdate, weight, height, tags } = form
  const team = teamMembers().map(({ _id }) => _id)
  return {
    ...personOf(form),
    gender,
    birthdate: birthdate ? new Date(birthdate) : '',
    weight: weight ? String(converMetricSystem(weight, 'lb', 'kg')) : '',
    height: height ? String(converMetricSystem(height, 'in', 'cm')) : '',
    lang: getAppliedLanguage(),
    services: servicesToStore(form.services),
    tags,
    collaboratorId: trainersOf(form.collaboratorId, team, caller().professional?._id),
    professionalId: team[0],
  }
}

/**
 * The ids of those who will look after a new client. The second argument is the team, with its leader first. A
 * professional without a team looks after the client himself. A collaborator is always among the client's trainers:
 * otherwise he would not see the client whom he has just added.
 */
export function trainersOf(chosen: string[], [leader, ...others]: string[], me = leader): string[] {
  if (me !== leader) return [...new Set([...chosen, me!])]
  return leader && others.length === 0 ? [leader] : chosen
}

export async function inviteClient(form: ClientForm): Promise<Added> {
  const { email, name, surname } = personOf(form)
  const { tags, services } = form
  analyticsTrack(TRACKING_EVENTS.clients.addclient.PRO_CLIENTS_ADD_CLIENT_INVITATION_SEND, {
    ...(form.plan
      ? { invitation_method: 'cli_invitation_with_payment_plan' }
      : { Invitation_method: 'cli_invitation_without_payment_plan' }),
    invitation_detail: { email, name, surname, categoryClient: form.plan ? 'sendPlan' : 'sendInvitation' },
  })
  const { url } = await callWhileLoading('addGuest', {
    _guest: {
      email,
      name: inCapitals(name),
      surname: inCapitals(surname),
      plan: form.plan ?? 'NA',
      type: 'client',
    },
    ...invitationBrand(),
    _infoNewClient: tags.length + services.length > 0 ? { tags, services } : null,
  })
  return { link: url }
}

/** A link to share. Somebody who follows it signs up as a client, and gets the tags and services. */
export async function signUpLink({ tags, services }: ClientForm): Promise<string> {
  const signature = tags.length > 0 ? await callWhileLoading('signTags', tags) : undefined
  return offerLink({ product: 'invitation', tags, services, ...(signature && { signature }) })
}
