import { checkoutLink, refuse, weightMetricId, type Client } from '@/records'
import type { Prefilled } from '@/records/signUp'
import { anybody, dailyLimit, senderOf } from '@backend/access'
import { claimRecords } from '@backend/areas/accounts/firstVisit'
import { emailAddress } from '@backend/areas/accounts/logins'
import { hashOfSecret, newSecret } from '@backend/areas/accounts/passwords'
import { countQuestion } from '@backend/areas/accounts/questions'
import { tagSignature, tagsOfLink } from '@backend/areas/clients/joining/linkTags'
import { clientInvitation } from '@backend/areas/clients/joining/mails'
import { dayMs, is, method } from '@backend/engine'
import { linkTags } from './newClients'
import { anyLeader, countSignUp, invitedHere, pendingClient, rememberSignUp } from './visitors'

const keyLastsMs = 7 * dayMs
/** Anybody can ask for them, so they use up nothing of what the team may send. */
const formLinks = dailyLimit('form links to', 5, 'invited-too-often')

/**
 * Somebody whom the professional has added completes his record. Knowing his address is not enough for that: the form
 * opens by a key that is mailed to him.
 */
export const invited = {
  /** The link leads back to the form, with what the visitor's own link has offered. */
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
      formLinks.take(context, email)
      const { secret, hash } = newSecret()
      rememberSignUp(context, { professionalId: leader._id, email }, hash, keyLastsMs)
      const tags = tagsOfLink(context, leader, named, originURL)
      const signature = tagSignature(context, leader._id, tags)
      const form = checkoutLink(context.rootUrl, leader.personalData.subdomain ?? refuse('not-found'), {
        product: product ?? 'invitation',
        ...(addon && { addon }),
        email,
        name,
        surname,
        tags,
        ...(signature && { signature }),
      })
      context.mail({
        to: email,
        sender: senderOf(context, leader),
        ...clientInvitation(context, leader, {
          name,
          language: context.language,
          to: 'signUp',
          // What follows the "#" stays in the browser, out of every server's log.
          link: `${form}#${secret}`,
        }),
      })
    },
  }),

  /**
   * This connection speaks for whoever the key was mailed to. A key that has run out does nothing. Whoever is signed in
   * under that address, and was cut off before he had a record, has found it.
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

  /** What his form is filled with. */
  clientByEmail: method({
    who: anybody,
    args: [emailAddress, is.id],
    run(context, email, professionalId) {
      const client = invitedHere(context, email, professionalId)
      return client && prefilledOf(client)
    },
  }),

  /** Nothing unless there is an invitation to complete. */
  'accounts.client.findForSignup': method({
    who: anybody,
    args: [emailAddress, anyLeader],
    run(context, email, professional) {
      const client = invitedHere(context, email, professional._id)
      return client && { _id: client._id, subscriptionData: { pendingInvitation: true } }
    },
  }),
}

function prefilledOf({ personalData: { gender, birthdate }, evolution }: Client): Prefilled {
  const weight = evolution?.metrics?.find(({ id }) => id === weightMetricId)?.data?.[0]?.y
  return {
    gender,
    birthdate,
    height: Number(evolution?.height) || undefined,
    weight: Number(weight) || undefined,
  }
}
