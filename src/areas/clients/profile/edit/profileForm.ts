/*
 * Converts a client record into editable form values and back into the update that the backend
 * receives. `profileFormOf` fills the form, `confirmsLastDay` is the question to ask before
 * saving, and `saveProfile` sends the result. The last two both build on `accountUpdate`, so the
 * day asked about is the day stored.
 */
import { asWritten, inCapitals, type Client } from '@/records'
import { offeredServices, servicesToStore, type clientModes } from '@/records/clients/profile'
import { clockIn } from '@/records/figures/dates'
import { isProfessional, qvCall } from '@/shell/live'
import { log } from '@/shell/log'
import { analyticsTrack } from '@/shell/tracking'
import { clockAt, dayKey, momentOf } from '@/shell/words/dates'
import { converMetricSystem, measureToStore } from '@/shell/words/units'
import { same } from '@/store'
import { confirmsEnding } from '../../archiving'
import { TRACKING_EVENTS } from '../tracking'

export type ProfileForm = ReturnType<typeof profileFormOf>

/**
 * Lists are copied, so that editing the form leaves the client record alone. Services that are no
 * longer among `offeredServices` drop out, and a missing height becomes undefined rather than an
 * empty value.
 */
export function profileFormOf({ personalData, subscriptionData, evolution, tags = [] }: Client) {
  const {
    // Contact details are not sent to a collaborator who may not see them.
    email = '',
    name,
    surname,
    phone = '',
    birthdate,
    gender,
    injuries = '',
    notes = '',
    services = [],
    allergies = [],
  } = personalData
  return {
    ...{ email, name: asWritten(name), surname: asWritten(surname), phone, injuries, notes },
    birthdate: birthdate ? dayKey(birthdate) : '',
    gender: (gender === 'female' || gender === 'male' ? gender : '') as '' | 'female' | 'male',
    height: converMetricSystem(evolution?.height, 'cm', 'in') || undefined,
    mode: subscriptionData.mode as (typeof clientModes)[number] | undefined,
    numLimitChat: subscriptionData.configChat?.numLimitChat,
    allergies: [...allergies],
    services: offeredServices.filter((service) => services.includes(service)),
    tags: [...tags],
    activeUntil: dayOf(subscriptionData.archivedAt),
  }
}

const dayOf = (moment: Date | undefined) => (moment ? clockAt(moment).format('YYYY-MM-DD') : '')

function accountUpdate(form: ProfileForm, client: Client) {
  const { _id, evolution, personalData, subscriptionData } = client
  const { archivedAt } = subscriptionData
  // Tags and services are taken out because `saveProfile` sends them as separate arguments;
  // `activeUntil` is replaced by `archivedAt`.
  const { email, activeUntil, tags: _tags, services: _services, ...entered } = form
  const [name, surname] = [form.name, form.surname].map((part) => part.trim()) as [string, string]
  // A function, because `activeUntil` may be empty. The day '2030-05-31' becomes 12:00 UTC on that
  // date.
  const noon = () => momentOf(clockIn('UTC', activeUntil).hour(12))
  // Allergies are undefined if unchanged. The email goes along only for a professional, since a
  // collaborator's form may hold '' in place of a hidden address. An unchanged day hands back the
  // stored `archivedAt` itself, which keeps its time of day and lets `confirmsLastDay` compare by
  // identity.
  return {
    ...entered,
    _id,
    name: inCapitals(name),
    surname: inCapitals(surname),
    fullName: `${name} ${surname}`.toLowerCase(),
    height: measureToStore(form.height ?? '', evolution?.height, 'cm', 'in'),
    numLimitChat: String(form.numLimitChat ?? ''),
    allergies: same(form.allergies, personalData.allergies ?? []) ? undefined : form.allergies,
    ...(isProfessional() && { email: email.toLowerCase() }),
    ...(activeUntil && { archivedAt: activeUntil === dayOf(archivedAt) ? archivedAt : noon() }),
  }
}

/** Asks, if the client is to be archived on another day than before. */
export function confirmsLastDay(form: ProfileForm, client: Client): Promise<boolean> | true {
  const { archived, archivedAt } = client.subscriptionData
  const { archivedAt: lastDay } = accountUpdate(form, client)
  // No question for a client who is archived already, for an empty day or for the same one. The
  // `===` compares Date objects and works because `accountUpdate` returns the stored object for an
  // unchanged day.
  return archived || !lastDay || lastDay === archivedAt || confirmsEnding(client, { lastDay })
}

export async function saveProfile(form: ProfileForm, client: Client): Promise<void> {
  const record = accountUpdate(form, client)
  const tags = form.tags.map((tag) => tag.trim().toLowerCase())
  const services = servicesToStore(form.services)
  analyticsTrack(TRACKING_EVENTS.clients.general.PRO_CLIENTS_PROFILE_UPDATED, {
    name: record.name,
    last_name: record.surname,
    email: form.email.toLowerCase(),
    birthday: record.birthdate,
    phone: record.phone,
    service: services,
    tag: tags,
    deactivation_date: Boolean(record.archivedAt),
  })
  // If this call fails, the error reaches the caller and neither of the following calls is made.
  await qvCall('updateClientAccount', record, false, tags, services)
  // The call above keeps the stored date when none is sent, so it is removed by a call of its own.
  if (client.subscriptionData.archivedAt && !form.activeUntil)
    await qvCall('removeArchiveClient', { clientId: client._id })
  // Not awaited: a failure here is only logged and doesn't make the saved profile look unsaved.
  qvCall('updateClientTagsOfProfessional', client.subscriptionData.professionalId).catch(log)
}
