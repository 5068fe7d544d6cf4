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

/** A client is made in two steps: his login, then his record. He is the leader's also when a collaborator adds him. */
export const newClients = {
  /**
   * Whoever has a login keeps it, so a try that failed halfway stands in nobody's way. The password is not kept: whoever
   * adds somebody must have no way into his account. The client sets his own by the link of his invitation.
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

  /** Keeps what a new client has come for among the team's notes on him; nothing when he has named nothing. */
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

  /** In older folders nobody looked after those who had signed up by themselves, also where there was no team. */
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
  /** His login, where it is he who joins. */
  account?: Account
  personalData: ClientPersonalData
  subscriptionData: Partial<ClientSubscriptionData>
  tags: string[]
  weight?: number
  height?: number
  lang?: string
}

/** Every way of joining ends here. Answers the client's id. */
export function addClient(context: Context, leader: Professional, client: NewClient): string {
  const { store, now, newId } = context
  const { personalData, subscriptionData, tags, weight, height, lang } = client
  const { collaboratorId = [] } = subscriptionData
  const account = client.account ?? unopenedAccount(context, personalData.email)
  if (account) {
    takeRole(context, account, 'client')
    // What he has chosen as somebody else's client stays.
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
      ...subscriptionData,
      professionalId: leader._id,
      collaboratorId:
        collaboratorId.length === 0 && worksAlone(store, leader._id) ? [leader._id] : collaboratorId,
    },
    evolution: { height, metrics: firstMetrics(leader, weight, now), checks: [], photos: [] },
    // Where the professional changes them later, his clients keep theirs.
    ...(preferencesOf(leader).metrics.imperialSystem && { settings: { measureSystem: 'imperial' } }),
  })
  clientJoined(context, store.Clients.get(clientId)!)
  giveTags(context, store.Clients.get(clientId)!, tags)
  return clientId
}

/** Weight, which everybody has, and what the professional measures besides. */
export function firstMetrics(leader: Professional, weight: number | undefined, now: Date) {
  const today = measuredOn(leader, now)
  return [
    {
      id: weightMetricId,
      name: 'Peso',
      unit: 'kg',
      ...(weight && { current: weight }),
      data: weight ? [{ t: today, y: weight }] : [],
    },
    ...(leader.customMetrics ?? [])
      .filter(({ id, removed }) => !removed && id !== weightMetricId)
      .map((metric) => ({ ...metric, date: undefined, data: [] })),
  ]
}
