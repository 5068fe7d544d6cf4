import { clientServices, hasRole, mayEditClientInfo, maySeeClientInfo, refuse, type Client } from '@/records'
import { checkPhoneField, clientModes, noChatLimit, servicesToStore } from '@/records/clients/profile'
import { languageOf } from '@/texts'
import { bodyMeasure, checkName, ownClient, personName, signedIn, staffWho, tagNames } from '@backend/access'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { is, method, type Context } from '@backend/engine'
import type { Taken } from '@backend/engine/shapes'
import { validAddress } from '../joining/addresses'
import { changeLastDay } from '../archiving'
import { addTags, giveTags } from '../tags'
import { changeAddress } from './login'

const orEmpty = is.exactly('')

const typedLimit = is.made(is.text(7), (typed) => {
  if (!/^(-?\d+)?$/.test(typed)) refuse('invalid-argument')
  return typed ? Math.max(Number(typed), noChatLimit) : undefined
})

/** What is left out stays as it is. */
const accountUpdate = is.object({
  _id: ownClient,
  name: is.optional(personName),
  surname: is.optional(is.made(is.text(100), checkName)),
  fullName: is.ignored(),
  nickName: is.optional(is.text(100)),
  birthdate: is.optional(is.either([orEmpty, is.day])),
  notes: is.optional(is.text(5000)),
  phone: is.optional(is.text(30)),
  height: bodyMeasure('height'),
  language: is.optional(is.text(20)),
  gender: is.optional(is.oneOf(['', 'female', 'male'])),
  mode: is.optional(is.oneOf(clientModes)),
  numLimitChat: is.optional(typedLimit),
  injuries: is.optional(is.text(5000)),
  allergies: is.optional(is.list(is.text(200), 50)),
  email: is.optional(validAddress),
  archivedAt: is.optional(is.moment),
})

type AccountUpdate = Taken<typeof accountUpdate>

export const account = {
  /** By the team or by the client himself, who has no say in how the team files him. */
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
      context.expectHeard(client)
      if (photoId) changePhoto(context, client, photoId)
      if (context.client) {
        change(context, client, { ...aboutHim(update), ...contactData(update) })
        const language = languageOf(update.language)
        if (language) context.store.Users.update(context.user._id, { 'profile.language': language })
        return
      }
      const team = { ...context, ...staffWho(mayEditClientInfo)(context) }
      change(context, client, {
        ...aboutHim(update),
        ...(maySeeClientInfo(team, team.leader) && contactData(update)),
        ...filedByTeam(update),
        'personalData.services': services && servicesToStore(services),
      })
      if (tags) {
        addTags(team, tags)
        giveTags(team, client, tags, true)
      }
      if (update.archivedAt) changeLastDay(team, client, update.archivedAt)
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
}

function aboutHim({ _id: { personalData }, name, surname, nickName, notes, height }: AccountUpdate) {
  const names = [name ?? personalData.name, surname ?? personalData.surname]
  return {
    'personalData.name': name,
    'personalData.surname': surname?.trim(),
    'personalData.fullName': names.map((part) => part.trim().toLowerCase()).join(' '),
    'personalData.nickName': nickName,
    'personalData.notes': notes,
    'evolution.height': height,
  }
}

function contactData({ _id: { personalData }, phone, birthdate }: AccountUpdate) {
  if (phone && !checkPhoneField(phone, personalData.phone)) refuse('invalid-argument', { at: '0.phone' })
  return {
    'personalData.phone': phone?.trim(),
    'personalData.birthdate': birthdate === '' ? null : birthdate && new Date(birthdate),
  }
}

function filedByTeam({
  _id: { subscriptionData },
  gender,
  injuries,
  allergies,
  mode,
  numLimitChat,
}: AccountUpdate) {
  // A new limit starts with all its messages; an unchanged one gives none back.
  const isNewLimit = numLimitChat !== undefined && numLimitChat !== subscriptionData.configChat?.numLimitChat
  return {
    'personalData.gender': gender,
    'personalData.injuries': injuries,
    'personalData.allergies': allergies,
    'subscriptionData.mode': mode,
    'subscriptionData.configChat': isNewLimit ? { numLimitChat, msgPendingSend: numLimitChat } : undefined,
  }
}

function changePhoto({ store }: Context, client: Client, photoId: string): void {
  const meta = store.Images.get(photoId)?.meta
  if (meta?.type !== 'profilePhoto' || meta.clientId !== client._id) refuse('not-found')
  store.Clients.update(client._id, { imgId: photoId })
}
