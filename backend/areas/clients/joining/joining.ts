import {
  businessName,
  checkoutLink,
  clientServices,
  formatNameMobile,
  hasRole,
  inCapitals,
  mayAddClients,
  refuse,
  type Professional,
} from '@/records'
import { randomId } from '@/store'
import { mailInvitation, personName, staffWho, tagNames } from '@backend/access'
import { accountByEmail, isUnopened } from '@backend/areas/accounts/logins'
import { countQuestion } from '@backend/areas/accounts/questions'
import { signUpKey } from '@backend/areas/accounts/signUps'
import { is, method, type Context, type ReadContext, type Taken } from '@backend/engine'
import { addTags } from '../tags'
import { isFree, validAddress } from './addresses'
import { tagSignature } from './linkTags'
import { clientInvitation, teamMail } from './mails'

const invitedName = is.transformed(personName, inCapitals)

const invited = is.object({
  email: validAddress,
  name: invitedName,
  surname: invitedName,
  /** The id of the plan that comes with the invitation, or "NA". */
  plan: is.optional(is.id, 'NA'),
  type: is.oneOf(['client', 'collaborator']),
})

/** What the sign-up form doesn't ask. */
const offered = is.object({
  tags: is.optional(tagNames, []),
  services: is.optional(is.list(is.oneOf(clientServices)), []),
})

export const joining = {
  /**
   * Mails somebody a link to sign up as a client or to join the team, and returns the link. Inviting the same person
   * again renews the invitation.
   */
  addGuest: method({
    who: staffWho(mayAddClients),
    args: [
      is.object({
        _guest: invited,
        // Ignored, because a caller could put any picture or link into the mail.
        _logoURL: is.ignored(),
        _subdomain: is.ignored(),
        _infoNewClient: is.optional(offered, { tags: [], services: [] }),
      }),
    ],
    run(context, { _guest: guest, _infoNewClient: given }) {
      const { store, leader, professional, now, language } = context
      const { email, name, type } = guest
      const plan = store.SubscriptionPlans.findOne({ _id: guest.plan, team: leader._id, removed: false })
      // The link would lead to a plan that is no longer on sale.
      if (type === 'client' && guest.plan !== 'NA' && !plan) refuse('plan-gone')
      countQuestion(context, email)
      const [former] = openInvitations(context, leader._id, email, type)
      // Anybody who knows the invitation's id can join the team, so it must not be guessed, as the ids
      // of `newId` can.
      const _id = former?._id ?? randomId()
      const url = type === 'client' ? signUpLink(context, guest, given) : teamLink(context, email, _id)
      addTags(context, given.tags)
      const invitedBy = professional._id === leader._id ? undefined : professional._id
      const invitation = { ...guest, invitedBy, createdAt: now, url }
      if (former) store.Guests.update(_id, invitation)
      else store.Guests.insert({ _id, professionalId: leader._id, ...invitation })
      // The caller sees the invitation's link too, so the mailed one has a key that only the invited person gets.
      const link = type === 'client' ? url : url + signUpKey(context, leader._id, email)
      const greeting = { name: formatNameMobile(name), link }
      mailInvitation(context, {
        to: email,
        ...(type === 'client'
          ? clientInvitation(context, leader, { ...greeting, language, to: 'signUp', plan })
          : teamMail(language, 'invitation', { ...greeting, professional: businessName(leader) })),
      })
      return { url }
    },
  }),
}

function signUpLink(
  context: Context & { leader: Professional },
  { email, name, surname, plan }: Taken<typeof invited>,
  given: Taken<typeof offered>,
): string {
  const { rootUrl, leader } = context
  if (!isFree(context, email, leader._id)) refuse('client-email-taken')
  const product = plan === 'NA' ? 'invitation' : plan
  const subdomain = leader.personalData.subdomain ?? refuse('not-found')
  const signature = tagSignature(context, leader._id, given.tags)
  return checkoutLink(rootUrl, subdomain, {
    product,
    email,
    name,
    surname,
    ...given,
    ...(signature && { signature }),
  })
}

/** Only the leader can invite somebody to the team, and only a person whose login opens nothing yet. */
function teamLink(context: Context, email: string, guestId: string): string {
  const { store, user, rootUrl } = context
  if (!hasRole(user, 'professional')) refuse('not-allowed')
  const account = accountByEmail(store, email)
  if (account && !isUnopened(context, account)) refuse('email-taken')
  return `${rootUrl}/invitacion/${guestId}`
}

/** The invitations to this address that nobody has accepted yet. */
export function openInvitations(
  { store }: ReadContext,
  professionalId: string,
  email: string,
  type = 'client',
) {
  return store.Guests.find({ professionalId, type, email, enrolledAt: null })
}
