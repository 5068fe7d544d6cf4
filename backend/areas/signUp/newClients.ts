import {
  clientServices,
  listOfLink,
  refuse,
  weightMetricId,
  withoutPlan,
  type Client,
  type Professional,
} from '@/records'
import { lastRegisteredWeight, measuredOn, recomputeClientMetrics } from '@/records/evolution'
import { zoneOf } from '@/records/planning'
import { languageOf } from '@/texts'
import { anybody, bodyMeasure, personName } from '@backend/access'
import { acceptInvitation } from '@backend/areas/accounts/firstVisit'
import { accountByEmail, emailAddress } from '@backend/areas/accounts/logins'
import { askToConfirm } from '@backend/areas/accounts/moving'
import { makeLead, mgmData, originOf } from '@backend/areas/campaigns/referrals/following'
import { isFree } from '@backend/areas/clients/joining/addresses'
import { assignInviter, dropLead } from '@backend/areas/clients/joining/joined'
import { tagsOfLink } from '@backend/areas/clients/joining/linkTags'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { mailPasswordLink } from '@backend/areas/clients/oneClient'
import { giveTags } from '@backend/areas/clients/tags'
import { is, method, type Context, type Taken } from '@backend/engine'
import { rememberSignUp } from '@backend/areas/accounts/signUps'
import { anyLeader, countSignUp, hasVacancy, invitedHere, signUpHere } from './visitors'

const parqAnswer = is.optional(is.oneOf(['si', 'no']))
const address = is.optional(is.text(4000))
const objective = is.optional(is.text(2000), '')
export const linkTags = is.optional(is.list(is.text(100), 100), [])

const person = {
  name: personName,
  surname: personName,
  gender: is.optional(is.oneOf(['', 'female', 'male'])),
  phone: is.optional(is.text(30)),
  prefix: is.optional(is.text(8)),
  originURL: address,
}

/** The fields of the sign-up form. The password is not among them: it was sent with the login. */
export const signUpFields = {
  ...person,
  birthdate: is.day,
  weight: bodyMeasure('weight'),
  height: bodyMeasure('height'),
  parq1: parqAnswer,
  parq2: parqAnswer,
  parq3: parqAnswer,
  parq4: parqAnswer,
  parq5: parqAnswer,
  parq6: parqAnswer,
  parq7: parqAnswer,
  lang: is.optional(is.text(20)),
  tags: linkTags,
}

const signUpRecord = is.object(signUpFields)

const invitedAnswers = is.object({
  personalData: is.object({
    ...person,
    birthdate: is.date,
    notes: objective,
    parQ: is.optional(is.list(parqAnswer, 7), []),
  }),
  evolution: is.object({ height: bodyMeasure('height'), weight: bodyMeasure('weight'), goalText: objective }),
  settings: is.object({ language: is.optional(is.text(20)) }),
  tags: linkTags,
})

/** The calls by which visitors become clients by themselves. */
export const newClients = {
  /**
   * Creates the client's record. The caller has just entered the account's password on this connection
   * (`accounts.user.create`), or is signed in and has no record yet.
   */
  createClientv2: method({
    who: anybody,
    args: [signUpRecord, anyLeader, emailAddress, objective, mgmData],
    run(context, record, leader, email, goalText, link) {
      // The record exists already if the client was cut off and has finished on another device.
      if (context.client?.subscriptionData.professionalId === leader._id) return
      const { userId, professionalId } =
        context.user && !context.client
          ? { userId: context.user._id, professionalId: leader._id }
          : signUpHere(context)
      const isShown = userId !== undefined && userId === accountByEmail(context.store, email)?._id
      if (!isShown || professionalId !== leader._id) refuse('not-allowed')
      if (!isFree(context, email, leader._id)) refuse('address-in-use')
      const origin = originOf(context, leader, email, link)
      // Leads don't count for the limit of active clients.
      if (!origin && !hasVacancy(context, leader)) refuse('no-vacancies')
      context.backendOnly.SignUps.remove(context.connectionId)
      const clientId = signUpClient(context, leader, email, record, goalText)
      if (origin) makeLead(context, origin, clientId)
    },
  }),

  /**
   * Completes an invited client's record with his answers. It doesn't sign him in: he sets his password by a mailed
   * link.
   */
  updateClientSignup: method({
    who: anybody,
    args: [is.id, invitedAnswers, anyLeader, emailAddress, is.exactly('client')],
    run(context, clientId, answers, leader, email) {
      countSignUp(context)
      const client = invitedHere(context, email, leader._id)
      if (client?._id !== clientId) return refuse('not-allowed')
      completeInvitation(context, leader, client, answers)
      mailPasswordLink(context, context.store.Clients.get(clientId)!)
      rememberSignUp(context, { professionalId: leader._id, clientId })
    },
  }),
}

export function completeInvitation(
  context: Context,
  leader: Professional,
  client: Client,
  { personalData, evolution, settings, tags }: Taken<typeof invitedAnswers>,
): void {
  const { store, now } = context
  const { weight, ...others } = evolution
  const language = languageOf(settings.language)
  store.Clients.update(client._id, {
    ...answered('personalData', { ...personalData, parQ: questionnaire(personalData.parQ) }),
    ...answered('evolution', {
      ...others,
      metrics: weight && withNewWeight(client, weight, leader, now),
    }),
    ...answered('settings', { language }),
    consents: { terms: true, updateDate: now },
  })
  giveTags(context, client, tagsOfLink(context, leader, tags, personalData.originURL))
  dropLead(context, client)
  assignInviter(context, client._id)
  acceptInvitation({ store, client, now })
  if (client.userId && language) store.Users.update(client.userId, { 'profile.language': language })
}

/** Creates a client from the sign-up form and returns his id. */
export function signUpClient(
  context: Context,
  leader: Professional,
  email: string,
  record: Taken<typeof signUpRecord>,
  goalText: string,
): string {
  const { parq1, parq2, parq3, parq4, parq5, parq6, parq7, weight, height, lang, tags, birthdate, ...about } =
    record
  const parQ = questionnaire([parq1, parq2, parq3, parq4, parq5, parq6, parq7])
  const chosen = listOfLink('services', about.originURL)
  const services = clientServices.filter((service) => chosen.includes(service))
  const account = accountByEmail(context.store, email)
  const clientId = addClient(context, leader, {
    account,
    personalData: {
      ...about,
      email,
      birthdate: new Date(birthdate),
      parQ,
      ...(services.length > 0 && { services }),
    },
    subscriptionData: { plan_name: withoutPlan.guest, collaboratorId: [] },
    tags: tagsOfLink(context, leader, tags, about.originURL),
    weight,
    height,
    lang,
  })
  context.store.Clients.update(clientId, {
    ...answered('evolution', { goalText }),
    ...answered('settings', { language: languageOf(lang) }),
    consents: { terms: true, updateDate: context.now },
  })
  if (account) askToConfirm(context, account)
  return clientId
}

const questionnaire = (answers: (string | undefined)[]) =>
  answers.some(Boolean) ? answers.map((answer) => answer ?? '') : undefined

/** The changes to one part of the record. Questions that were not asked leave the stored values as they are. */
function answered(part: string, values: object) {
  const given = Object.entries(values).filter(
    ([field, value]) => value || (field === 'gender' && value === ''),
  )
  return Object.fromEntries(given.map(([field, value]) => [`${part}.${field}`, value]))
}

/** The client's metrics with the weight that he has entered today; undefined if he has left what his coach knew. */
function withNewWeight({ evolution = {} }: Client, weight: number, leader: Professional, now: Date) {
  const { metrics = [], checks = [] } = evolution
  const zone = zoneOf(leader)
  if (weight === Number(lastRegisteredWeight(evolution, zone))) return undefined
  const data = [{ t: measuredOn(leader, now), y: weight }]
  const changed = metrics.map((metric) => (metric.id === weightMetricId ? { ...metric, data } : metric))
  return recomputeClientMetrics(changed, checks, now, zone)
}
