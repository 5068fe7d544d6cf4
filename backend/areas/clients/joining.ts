/*
 * Lets staff who may add clients test an address, create a client at once, or mail somebody an
 * invitation to sign up. Both methods take the address through `freeAddress`, so a taken one is
 * refused before their own code writes anything. What they store belongs to the team's leader,
 * whoever makes the call. The `Guests` records connect the two ways: `addGuest` keeps an open
 * invitation, and `createClient` closes it by setting `enrolledAt`.
 */
import {
  businessName,
  checkoutLink,
  clientServices,
  fullName,
  isStaff,
  mayAddClients,
  refuse,
  teamOf,
  validFormatEmail,
  weightMetricId,
  type CustomMetric,
} from '@/records'
import { mailInvitation, staffWho, teamMember } from '@backend/access'
import { accountByEmail, createAccount, emailAddress } from '@backend/areas/accounts/logins'
import { is, method, query, type ReadContext } from '@backend/engine'
import { clientMail } from './mails'
import { addTags, tagNames } from './tags'

/**
 * The format is checked before the account is looked up, so a malformed address is refused as
 * 'invalid-email' and never as taken.
 */
const freeAddress = is.made(emailAddress, (email, context) => {
  if (!validFormatEmail({ _email: email })) refuse('invalid-email')
  return isFree(context, email) ? email : refuse('client-email-taken')
})

const person = { email: freeAddress, name: is.filled(100), surname: is.filled(100) }
/**
 * The minimum of 0.1 keeps zero out, so the truth tests on `weight` in `firstMetrics` are false
 * only when no weight was given.
 */
const measure = is.optional(is.number(0.1, 999))

/** The ways in which a professional gets new clients. They are his also when a collaborator adds them. */
export const joining = {
  /** False for an address that a professional or one of the team's clients already has. */
  checkValidEmail: query({
    who: staffWho(mayAddClients),
    args: [is.object({ email: emailAddress })],
    // Applies the same rule as `freeAddress`, but answers false where that one refuses.
    run: (context, { email }) => isFree(context, email),
  }),

  /** Answers the new client's id. He has no password until he is invited to the application. */
  createClient: method({
    who: staffWho(mayAddClients),
    args: [
      is.object({
        ...person,
        gender: is.oneOf(['', 'female', 'male']),
        birthdate: is.either([is.exactly(''), is.day]),
        weight: measure,
        height: measure,
        services: is.list(is.oneOf(clientServices)),
        tags: tagNames,
        collaboratorId: is.list(is.idOf(teamMember)),
      }),
    ],
    // `personalData` is what remains after the named fields: email, name, surname, gender and
    // services. A field added to the arguments ends up there too, unless it is taken out here.
    run(context, { tags, collaboratorId, birthdate, weight, height, ...personalData }) {
      const { store, leader, now, newId, language } = context
      const { email } = personalData
      // Whoever is somebody else's client already keeps his login.
      const account =
        accountByEmail(store, email) ??
        createAccount(context, { email, roles: ['client'], name: fullName({ personalData }), language })
      addTags(context, tags)
      // Once `enrolledAt` is set, `invitationsOf` no longer finds these records.
      for (const { _id } of invitationsOf(context, email)) store.Guests.update(_id, { enrolledAt: now })
      // An empty birthdate is left out of the record altogether, and a collaborator who is listed
      // twice is kept once.
      return store.Clients.insert({
        _id: newId(),
        userId: account._id,
        createdAt: now,
        tags,
        personalData: { ...personalData, ...(birthdate && { birthdate: new Date(birthdate) }) },
        subscriptionData: {
          professionalId: leader._id,
          collaboratorId: [...new Set(collaboratorId)],
          plan_name: 'Añadido',
          status: 'activeGuest',
          pendingInvitation: true,
        },
        evolution: {
          height,
          metrics: firstMetrics(leader.customMetrics, weight, now),
          checks: [],
          photos: [],
        },
      })
    },
  }),

  /** Mails somebody a link to sign up as a client, and answers it. */
  addGuest: method({
    who: staffWho(mayAddClients),
    args: [is.object({ _guest: is.object(person), _infoNewClient: is.object({ tags: tagNames }) })],
    run(context, { _guest: { email, name, surname }, _infoNewClient: { tags } }) {
      const { store, leader, now, newId, language, rootUrl } = context
      // The link and the guest record carry the names in capitals, while the mail greets with the
      // name as it was typed.
      const guest = { email, name: name.toUpperCase(), surname: surname.toUpperCase() }
      addTags(context, tags)
      const url = checkoutLink(rootUrl, leader.personalData.subdomain ?? refuse('not-found'), {
        product: 'invitation',
        ...guest,
        tags,
      })
      const invitation = { ...guest, plan: 'NA', createdAt: now, url }
      // Inviting the same address again renews the open record with a new date and link, so
      // invitations don't pile up.
      const [former] = invitationsOf(context, email)
      if (former) store.Guests.update(former._id, invitation)
      else store.Guests.insert({ _id: newId(), type: 'client', professionalId: leader._id, ...invitation })
      mailInvitation(context, {
        to: email,
        ...clientMail(language, 'signUpInvitation', { name, professional: businessName(leader), link: url }),
      })
      return { url }
    },
  }),
}

/**
 * An address without an account is free, and one of staff is taken. A client's address is taken
 * only within this team: a client of another team can still be added here.
 */
function isFree(context: ReadContext, email: string): boolean {
  const account = accountByEmail(context.store, email)
  if (!account) return true
  const mine = { 'subscriptionData.professionalId': teamOf(context), userId: account._id }
  return !isStaff(account) && context.store.Clients.count(mine) === 0
}

/** Those that he hasn't followed yet. */
function invitationsOf(context: ReadContext, email: string) {
  // `addGuest` inserts records without `enrolledAt`, so null has to match an absent field here.
  return context.store.Guests.find({
    professionalId: teamOf(context),
    type: 'client',
    email,
    enrolledAt: null,
  })
}

/** Weight, which everybody has, and what the professional measures besides. */
function firstMetrics(own: CustomMetric[] = [], weight: number | undefined, now: Date) {
  // Cuts the time off in UTC: a weight given at 23:30 UTC is stored under 00:00 UTC of that same
  // day.
  const today = new Date(now.toISOString().slice(0, 10))
  // The leader's own metrics are copied without their date and data, so the client starts with
  // none of the leader's values. Filtering out `weightMetricId` keeps weight from appearing twice.
  return [
    {
      id: weightMetricId,
      name: 'Peso',
      unit: 'kg',
      ...(weight && { current: weight }),
      data: weight ? [{ t: today, y: weight }] : [],
    },
    ...own
      .filter(({ id, removed }) => !removed && id !== weightMetricId)
      .map((metric) => ({ ...metric, date: undefined, data: [] })),
  ]
}
