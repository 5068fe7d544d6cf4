import { checkoutLink, clientServices } from '@/records'
import type { ArgumentOf } from '@/records'
import { ownProfessional } from '@/shell/account/account'
import { getAppliedLanguage } from '@/shell/language'
import { caller } from '@/shell/live'
import { isCordova } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { teamMembers } from '@/shell/account/team'
import { converMetricSystem } from '@/shell/words/units'

/** How somebody becomes a client: added at once, or by a link that is mailed or shared. */
export type Category = 'noInvitation' | 'sendInvitation' | 'sendLink'

/** What has come of the dialog: a new client, or an invitation by this link. */
export type Added = { clientId: string; name: string; surname: string } | { link: string }

/** What has been entered; weight and height in the units of whoever types. */
export interface ClientForm extends Omit<ArgumentOf<'createClient'>, 'weight' | 'height'> {
  weight: string
  height: string
}

export function emptyForm(): ClientForm {
  return {
    ...{ email: '', name: '', surname: '', gender: '', birthdate: '', weight: '', height: '' },
    ...{ services: [], tags: [], collaboratorId: [] },
  }
}

export function newClient(form: ClientForm): ArgumentOf<'createClient'> {
  const services = clientServices.filter((service) => form.services.includes(service))
  const team = teamMembers().map(({ _id }) => _id)
  return {
    ...form,
    weight: form.weight ? converMetricSystem(form.weight, 'lb', 'kg') : undefined,
    height: form.height ? converMetricSystem(form.height, 'in', 'cm') : undefined,
    services: services.length > 0 ? services : ['No especificado'],
    collaboratorId: trainersOf(form.collaboratorId, team, caller().professional?._id),
  }
}

/**
 * Who will look after a new client, by their ids; the leader of the team stands first in it. A professional without a
 * team does it himself, and a collaborator keeps whom he adds, or he would never see him again.
 */
export function trainersOf(chosen: string[], [leader, ...others]: string[], me = leader): string[] {
  if (me !== leader) return [...new Set([...chosen, me!])]
  return leader && others.length === 0 ? [leader] : chosen
}

/** Whoever follows it signs up as a client, and gets the tags. */
export function signUpLink(tags: string[]): string {
  const address = isCordova() ? surroundings.webAddress : location.origin
  const subdomain = ownProfessional()?.personalData.subdomain ?? ''
  return checkoutLink(address, subdomain, { product: 'invitation', tags, lang: getAppliedLanguage() })
}
