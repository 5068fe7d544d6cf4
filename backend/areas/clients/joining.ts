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
  type Professional,
} from '@/records'
import type { ClientMethods } from '@/records/contract/clients'
import { accountByEmail, createAccount, plainAddress } from '@backend/areas/accounts'
import type { Context, MethodsOf } from '@backend/engine/area'
import { day, oneOf, text, texts } from '@backend/engine/given'
import { mailText } from '@backend/engine/mails'
import { addTags, tagName } from './tags'
import { teamMember } from './selection'

/** The ways in which a professional gets new clients. */
export const joining = {
  checkValidEmail(context, { email }) {
    return isFree(context, leaderFor(context), plainAddress(text(email)))
  },

  createClient(context, given) {
    const { store, now, newId, language } = context
    const leader = leaderFor(context)
    const personalData = personOf(context, leader, given)
    const { email } = personalData
    // Whoever is somebody else's client already keeps his login.
    const account =
      accountByEmail(store, email) ??
      createAccount(context, { email, roles: ['client'], name: fullName({ personalData }), language })
    const tags = tagsOf(context, given.tags)
    for (const { _id } of invitationsOf(context, leader, email)) {
      store.Guests.update(_id, { enrolledAt: now })
    }
    return store.Clients.insert({
      _id: newId(),
      userId: account._id,
      createdAt: now,
      tags,
      personalData: {
        ...personalData,
        gender: oneOf(['', 'female', 'male'], given.gender),
        ...(given.birthdate && { birthdate: new Date(day(given.birthdate)) }),
        services: texts(given.services).map((service) => oneOf(clientServices, service)),
      },
      subscriptionData: {
        professionalId: leader._id,
        collaboratorId: [...new Set(texts(given.collaboratorId))].map((id) => teamMember(context, id)._id),
        plan_name: 'Añadido',
        status: 'activeGuest',
        pendingInvitation: true,
      },
      evolution: {
        height: measure(given.height),
        metrics: firstMetrics(leader.customMetrics, measure(given.weight), now),
        checks: [],
        photos: [],
      },
    })
  },

  addGuest(context, { _guest, _infoNewClient }) {
    const { store, now, newId, language, rootUrl } = context
    const leader = leaderFor(context)
    const { email, ...names } = personOf(context, leader, _guest)
    const person = { email, name: names.name.toUpperCase(), surname: names.surname.toUpperCase() }
    const url = checkoutLink(rootUrl, leader.personalData.subdomain ?? refuse('not-found'), {
      product: 'invitation',
      ...person,
      tags: tagsOf(context, _infoNewClient.tags),
    })
    const invitation = { ...person, plan: 'NA', createdAt: now, url }
    const [former] = invitationsOf(context, leader, email)
    if (former) store.Guests.update(former._id, invitation)
    else store.Guests.insert({ _id: newId(), type: 'client', professionalId: leader._id, ...invitation })
    context.mail({
      to: email,
      ...mailText(language, 'signUpInvitation', {
        name: names.name,
        professional: businessName(leader),
        link: url,
      }),
    })
    return { url }
  },
} satisfies Partial<MethodsOf<ClientMethods>>

/** The professional whose clients they become, also when a collaborator of his adds them. */
function leaderFor(context: Context): Professional {
  const leader = context.store.Professionals.get(teamOf(context) ?? '')
  return leader && mayAddClients(context, leader) ? leader : refuse('not-allowed')
}

function personOf(
  context: Context,
  leader: Professional,
  given: { name: string; surname: string; email: string },
) {
  const email = plainAddress(text(given.email))
  if (!validFormatEmail({ _email: email })) refuse('invalid-email')
  if (!isFree(context, leader, email)) refuse('client-email-taken')
  const [name, surname] = [given.name, given.surname].map((part) => text(part, 100).trim())
  return name && surname ? { name, surname, email } : refuse('invalid-argument')
}

function isFree({ store }: Context, leader: Professional, email: string): boolean {
  const account = accountByEmail(store, email)
  if (!account) return true
  const mine = { 'subscriptionData.professionalId': leader._id, userId: account._id }
  return !isStaff(account) && store.Clients.count(mine) === 0
}

/** Those that he hasn't followed yet. */
function invitationsOf({ store }: Context, leader: Professional, email: string) {
  return store.Guests.find({ professionalId: leader._id, type: 'client', email, enrolledAt: null })
}

function tagsOf(context: Context, given: unknown): string[] {
  const names = texts(given).map(tagName)
  addTags(context, names)
  return names
}

function measure(given: unknown): number | undefined {
  if (given === undefined) return undefined
  return typeof given === 'number' && given > 0 && given < 1000 ? given : refuse('invalid-argument')
}

/** Weight, which everybody has, and what the professional measures besides. */
function firstMetrics(own: CustomMetric[] = [], weight: number | undefined, now: Date) {
  const today = new Date(now.toISOString().slice(0, 10))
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
