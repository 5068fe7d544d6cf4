import {
  clientServices,
  hasRole,
  mayEditClientInfo,
  maySeeClientInfo,
  refuse,
  type Client,
  type ClientPersonalData,
} from '@/records'
import { checkPhoneField, clientModes, noChatLimit, servicesToStore } from '@/records/clients/profile'
import { languageOf } from '@/texts'
import { bodyMeasure, checkNewNames, ownClient, signedIn, staffWho, tagNames } from '@backend/access'
import { followAuthor } from '@backend/areas/groups/feed/posting'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { is, method, type Context, type Shape, type Taken } from '@backend/engine'
import { validAddress } from '../joining/addresses'
import { changeLastDay } from '../archiving'
import { addTags, giveTags } from '../tags'
import { changeAddress } from './login'

/**
 * An emptied field gives null, which removes the client's own height or limit. A
 * field that is not sent changes nothing.
 */
const typedHeight = is.transformed(
  is.optional(is.either([is.exactly(''), is.exactly(0), bodyMeasure('height')])),
  (height) => (height === undefined ? undefined : height || null),
)
const typedLimit = is.transformed(is.optional(is.text(7)), (typed) => {
  if (!typed) return typed === '' ? null : undefined
  if (!/^-?\d+$/.test(typed)) refuse('invalid-argument')
  return Math.max(Number(typed), noChatLimit)
})

/** Fields that have methods of their own. */
type Apart =
  | 'email'
  | 'prefix'
  | 'originURL'
  | 'services'
  | 'activityFactor'
  | 'parQ'
  | 'forms'
  | 'initialForm'
  | 'initialFormCompleted'
  | 'initialFormCompletedDate'
  | 'demo'

/** What is known about the client, as the fields of `personalData` that it is stored in. */
export const personalData = {
  name: is.optional(is.filled(100)),
  surname: is.optional(is.trimmed(100)),
  nickName: is.optional(is.text(100)),
  notes: is.optional(is.text(5000)),
  birthdate: is.transformed(is.optional(is.either([is.exactly(''), is.day])), (day) =>
    day ? new Date(day) : day === '' ? null : undefined,
  ),
  phone: is.optional(is.trimmed(30)),
  gender: is.optional(is.oneOf(['', 'female', 'male'])),
  injuries: is.optional(is.text(5000)),
  allergies: is.optional(is.list(is.text(200), 50)),
} satisfies Record<Exclude<keyof ClientPersonalData, Apart>, Shape>

type PersonalField = keyof typeof personalData

/**
 * The client may edit all fields but those of `onlyTeamMayEdit`. The team may edit all fields, but those of
 * `needsContactRight` only with the right to see the client's contact data.
 */
const onlyTeamMayEdit: PersonalField[] = ['gender', 'injuries', 'allergies']
const needsContactRight: PersonalField[] = ['birthdate', 'phone']

/** Fields that are left out stay as they are. */
const accountUpdate = is.object({
  ...personalData,
  _id: ownClient,
  fullName: is.ignored(),
  height: typedHeight,
  language: is.optional(is.text(20)),
  mode: is.optional(is.oneOf(clientModes)),
  numLimitChat: typedLimit,
  email: is.optional(validAddress),
  archivedAt: is.optional(is.date),
})

type AccountUpdate = Taken<typeof accountUpdate>

export const account = {
  /** For the team and for the client, who can only change his personal data, photo and language. */
  updateClientAccount: method({
    who: (context) => (context.client ? signedIn(context) : staffWho(mayEditClientInfo)(context)),
    args: [
      accountUpdate,
      is.optional(is.either([is.exactly(false), is.id])),
      is.optional(tagNames),
      is.optional(is.list(is.oneOf(clientServices), 3)),
    ],
    run(context, update, photoId, tags, services) {
      const client = update._id
      context.refuseIfChangedSince(client)
      const { name, surname } = client.personalData
      checkNewNames([update.name, update.surname], [name, surname])
      if (photoId) changePhoto(context, client, photoId)
      if (context.client) {
        change(context, client, personalDataOf(update, onlyTeamMayEdit))
        const language = languageOf(update.language)
        if (language) context.store.Users.update(context.user._id, { 'profile.language': language })
        return
      }
      const team = { ...context, ...staffWho(mayEditClientInfo)(context) }
      change(context, client, {
        ...personalDataOf(update, maySeeClientInfo(team, team.leader) ? [] : needsContactRight),
        ...filedByTeam(update),
        'personalData.services': services && servicesToStore(services),
      })
      if (tags) {
        addTags(team, tags)
        giveTags(team, client, tags, true)
      }
      if (update.archivedAt) changeLastDay(team, team.leader, client, update.archivedAt)
      if (!update.email || update.email === client.personalData.email) return
      if (!hasRole(context.user, 'professional')) refuse('not-allowed')
      changeAddress(team, client, update.email)
    },
  }),
}

/** Writes the fields that have a value; null takes one away. */
function change(context: Context, { _id }: Client, fields: Record<string, unknown>): void {
  const given = Object.entries(fields).filter(([, value]) => value !== undefined)
  context.store.Clients.update(
    _id,
    Object.fromEntries(given.map(([path, value]) => [path, value ?? undefined])),
  )
  keepBirthdays(context, _id)
  followAuthor(context, context.store.Clients.get(_id)!)
}

function personalDataOf(update: AccountUpdate, closed: PersonalField[]) {
  const { _id: client, height, phone } = update
  const open = (Object.keys(personalData) as PersonalField[]).filter((field) => !closed.includes(field))
  if (phone && open.includes('phone') && !checkPhoneField(phone, client.personalData.phone))
    refuse('invalid-argument', { at: '0.phone' })
  return {
    ...Object.fromEntries(open.map((field) => [`personalData.${field}`, update[field]])),
    'evolution.height': height,
  }
}

function filedByTeam({ _id: { subscriptionData }, mode, numLimitChat }: AccountUpdate) {
  // A new limit starts with all its messages; an unchanged one gives none back.
  const isSame = numLimitChat === undefined || numLimitChat === subscriptionData.configChat?.numLimitChat
  const quota = numLimitChat === null ? null : { numLimitChat, msgPendingSend: numLimitChat }
  return {
    'subscriptionData.mode': mode,
    'subscriptionData.configChat': isSame ? undefined : quota,
  }
}

function changePhoto({ store }: Context, client: Client, photoId: string): void {
  const meta = store.Images.get(photoId)?.meta
  if (meta?.type !== 'profilePhoto' || meta.clientId !== client._id) refuse('not-found')
  store.Clients.update(client._id, { imgId: photoId })
}
