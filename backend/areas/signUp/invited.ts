import { checkoutLink, collaboratorOfLink, refuse, type Client } from '@/records'
import { lastRegisteredWeight } from '@/records/evolution'
import { zoneOf } from '@/records/planning'
import type { Prefilled } from '@/records/signUp'
import { anybody, dailyLimit, presentMember, senderOf } from '@backend/access'
import { claimRecords } from '@backend/areas/accounts/firstVisit'
import { emailAddress } from '@backend/areas/accounts/logins'
import { hashOfSecret } from '@backend/areas/accounts/passwords'
import { countQuestion } from '@backend/areas/accounts/questions'
import { rememberSignUp, signUpKey } from '@backend/areas/accounts/signUps'
import { tagSignature, tagsOfLink } from '@backend/areas/clients/joining/linkTags'
import { clientInvitation } from '@backend/areas/clients/joining/mails'
import { is, method } from '@backend/engine'
import { linkTags } from './newClients'
import { anyLeader, countSignUp, invitedHere, pendingClient } from './visitors'

/** Anybody can request these links, so they have a limit of their own and don't count as mails of the team. */
const formLinks = dailyLimit('form links to', 5, 'invited-too-often')

/**
 * The sign-up of clients whom a professional has invited. Knowing the address is not enough to complete such a
 * record: the form only opens with a key that is mailed to the client.
 */
export const invited = {
  /** Mails a link that opens the form, with what the visitor's own link has offered. */
  mailSignUpLink: method({
    who: anybody,
    args: [
      emailAddress,
      anyLeader,
      is.object({
        product: is.optional(is.id),
        addon: is.optional(is.id),
        tags: linkTags,
        originURL: is.optional(is.text(4000)),
      }),
    ],
    run(context, email, leader, { product, addon, tags: named, originURL }) {
      countSignUp(context)
      countQuestion(context, email)
      const { personalData } = pendingClient(context, email, leader._id) ?? refuse('not-found')
      const { name, surname } = personalData
      formLinks.use(context, email)
      const tags = tagsOfLink(context, leader, named, originURL)
      const signature = tagSignature(context, leader._id, tags)
      const collaborator = presentMember(context, leader._id, collaboratorOfLink(originURL))
      const form = checkoutLink(context.rootUrl, leader.personalData.subdomain ?? refuse('not-found'), {
        product: product ?? 'invitation',
        ...(addon && { addon }),
        email,
        name,
        surname,
        tags,
        ...(signature && { signature }),
        ...(collaborator && { collaborator }),
      })
      context.mail({
        to: email,
        sender: senderOf(context, leader),
        ...clientInvitation(context, leader, {
          name,
          language: context.language,
          to: 'signUp',
          link: form + signUpKey(context, leader._id, email),
        }),
      })
    },
  }),

  /**
   * Accepts a mailed key: from now on this connection may complete that client's record. An expired key does nothing.
   * If the caller is signed in under that address but has no record, because he was cut off, he gets the invited one.
   */
  showSignUpKey: method({
    who: anybody,
    args: [is.text(100)],
    run(context, key) {
      const mailed = context.backendOnly.SignUps.get(hashOfSecret(key))
      if (!mailed) return
      const { user, client } = context
      if (user && !client && user.emails[0]?.address === mailed.email) claimRecords(context, user)
      else rememberSignUp(context, { professionalId: mailed.professionalId, email: mailed.email })
    },
  }),

  /** The data with which the invited client's form is filled in. */
  clientByEmail: method({
    who: anybody,
    args: [emailAddress, is.id],
    run(context, email, professionalId) {
      const client = invitedHere(context, email, professionalId)
      return client && prefilledOf(client, zoneOf(context.store.Professionals.get(professionalId)))
    },
  }),

  /** The invited client whom this connection may complete, or undefined. */
  'accounts.client.findForSignup': method({
    who: anybody,
    args: [emailAddress, anyLeader],
    run(context, email, professional) {
      const client = invitedHere(context, email, professional._id)
      return client && { _id: client._id, subscriptionData: { pendingInvitation: true } }
    },
  }),
}

function prefilledOf(
  { personalData: { gender, birthdate }, evolution = {} }: Client,
  zone: string,
): Prefilled {
  return {
    gender,
    birthdate,
    height: Number(evolution.height) || undefined,
    weight: Number(lastRegisteredWeight(evolution, zone)) || undefined,
  }
}
