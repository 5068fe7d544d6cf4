import {
  clientServices,
  fullName,
  mayAddClients,
  preferencesOf,
  refuse,
  weightMetricId,
  withoutPlan,
  type Account,
  type Client,
  type ClientPersonalData,
  type ClientSubscriptionData,
  type Professional,
} from '@/records'
import { measuredOn } from '@/records/evolution'
import { languageOf } from '@/texts'
import {
  bodyMeasure,
  ownClient,
  personName,
  staff,
  staffWho,
  tagNames,
  teamMember,
  teamMembers,
} from '@backend/access'
import { emailAddress, takeRole } from '@backend/areas/accounts/logins'
import { completeStep } from '@backend/areas/dashboard/firstSteps/marking'
import { adoptClients, worksAlone } from '@backend/areas/sales/trainers'
import { atStart, is, method, type Context } from '@backend/engine'
import { addTags, giveTags } from '../tags'
import { freeAddress } from './addresses'
import { clientJoined } from './joined'
import { clientAccount, unopenedAccount } from './logins'

/**
 * A client is made in two steps: first the login, then the record. He is the leader's
 * client also if a collaborator adds him.
 */
export const newClients = {
  /**
   * Makes the client's login. An existing one is kept, so the call can be repeated after a failure. The password that
   * is sent is not stored, because whoever adds a client must have no way into the client's account. The client sets
   * a password by the link in the invitation.
   */
  'accounts.user.create': method({
    who: staffWho(mayAddClients),
    args: [freeAddress, is.ignored(), teamMember],
    run: (context, email) => void clientAccount(context, email),
  }),

  /** Answers the new client's id. */
  createClient: method({
    who: staffWho(mayAddClients),
    args: [
      is.object({
        name: personName,
        surname: personName,
        email: freeAddress,
        gender: is.optional(is.oneOf(['', 'female', 'male']), ''),
        birthdate: is.optional(is.either([is.exactly(''), is.date]), ''),
        weight: bodyMeasure('weight'),
        height: bodyMeasure('height'),
        lang: is.optional(is.text(20)),
        services: is.list(is.oneOf(clientServices)),
        tags: tagNames,
        collaboratorId: teamMembers,
        professionalId: is.ignored(),
      }),
      teamMember,
      emailAddress,
      is.exactly('clientInvitation'),
    ],
    run(context, record, _professional, login) {
      const { name, surname, email, gender, birthdate, services, collaboratorId, ...about } = record
      if (login !== email) refuse('invalid-argument')
      addTags(context, about.tags)
      completeStep(context, context.team, 'addClient')
      return addClient(context, context.leader, {
        ...about,
        personalData: { name, surname, email, gender, services, ...(birthdate && { birthdate }) },
        subscriptionData: {
          collaboratorId,
          plan_name: withoutPlan.added,
          pendingInvitation: true,
        },
      })
    },
  }),

  /** Stores what a new client wants to reach as a note of the team, or nothing if the text is empty. */
  addNoteNewClient: method({
    who: staff,
    args: [
      is.object({
        note: is.optional(is.text(2000), ''),
        client: is.object({ _id: ownClient }),
        prof: teamMember,
      }),
    ],
    run: (context, { note, client }) => noteObjective(context, client._id, note),
  }),

  /** For data of older versions: assigns clients without a trainer to their professional, if he works alone. */
  clientsOfNobody: atStart((context) => {
    for (const { _id } of context.store.Professionals.find({ 'subscriptionData.teamProfessional': null }))
      adoptClients(context, _id)
  }),
}

export function noteObjective({ store, now, newId }: Context, client: Client, note: string): void {
  if (!note.trim()) return
  const owner = client.subscriptionData.professionalId
  store.Notes.insert({ _id: newId(), clientId: client._id, owner, note, createdAt: now, updatedAt: now })
}

export interface NewClient {
  /** The client's login, if he joins by himself. */
  account?: Account
  personalData: ClientPersonalData
  subscriptionData: Partial<ClientSubscriptionData>
  tags: string[]
  weight?: number
  height?: number
  lang?: string
}

/** Makes the client's record, whichever way he joins, and answers its id. */
export function addClient(context: Context, leader: Professional, client: NewClient): string {
  const { store, now, newId } = context
  const { personalData, subscriptionData, tags, weight, height, lang } = client
  const { collaboratorId = [] } = subscriptionData
  const account = client.account ?? unopenedAccount(context, personalData.email)
  if (account) {
    takeRole(context, account, 'client')
    // If the person is another professional's client already, the name and language that he has chosen there stay.
    const first = { name: fullName(client), language: languageOf(lang) ?? context.language }
    store.Users.update(account._id, { profile: { ...first, ...account.profile }, signUp: undefined })
  }
  const clientId = store.Clients.insert({
    _id: newId(),
    userId: account?._id,
    createdAt: now,
    tags: [],
    personalData,
    subscriptionData: {
      status: 'activeGuest',
      joinedAt: now,
      ...subscriptionData,
      professionalId: leader._id,
      collaboratorId:
        collaboratorId.length === 0 && worksAlone(store, leader._id) ? [leader._id] : collaboratorId,
    },
    evolution: { height, metrics: firstMetrics(leader, weight, now), checks: [], photos: [] },
    // If the professional changes the units later, existing clients keep theirs.
    ...(preferencesOf(leader).metrics.imperialSystem && { settings: { measureSystem: 'imperial' } }),
  })
  clientJoined(context, store.Clients.get(clientId)!)
  giveTags(context, store.Clients.get(clientId)!, tags)
  return clientId
}

/**
 * Weight, which everybody has, and what the professional measures besides. A metric that is hidden for all clients is
 * hidden for a new one too.
 */
export function firstMetrics(leader: Professional, weight: number | undefined, now: Date) {
  const today = measuredOn(leader, now)
  const { customMetrics = [] } = leader
  return [
    {
      id: weightMetricId,
      name: 'Peso',
      unit: 'kg',
      show: customMetrics.find(({ id }) => id === weightMetricId)?.show,
      ...(weight && { current: weight }),
      data: weight ? [{ t: today, y: weight }] : [],
    },
    ...customMetrics
      .filter(({ id, removed }) => !removed && id !== weightMetricId)
      .map((metric) => ({ ...metric, date: undefined, data: [] })),
  ]
}
