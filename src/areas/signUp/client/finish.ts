import type { Professional } from '@/records'
import { now } from '@/shell/clock'
import { toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { connection, currentUser, qvCall } from '@/shell/live'
import { keepSignUp } from '../newAccount'
import type { SignUpRecord } from './answers'
import type { SignUpLink } from './link'
import { unfinished } from './unfinished'

/** Can be called again after a failure: if the login exists already, only its password is checked. */
export async function createAccount(
  record: SignUpRecord,
  { _id }: Professional,
  link: SignUpLink,
): Promise<void> {
  const { password = '', ...about } = record
  const { tags, mgmCampaign, mgmClient } = link
  const client = { ...about, consents: true, ...(tags.length > 0 && { tags }) }
  const create = async () => {
    if (!currentUser()) {
      await keepSignUp(unfinished.value ?? {})
      await qvCall('accounts.user.create', record.email, password, _id)
    }
    await qvCall('createClientv2', client, _id, record.email, record.target, {
      mgmCampaign,
      mgmClient,
      mgmSourceUrl: record.originURL,
    })
  }
  const { connectionId } = connection
  await create().catch((error: unknown) => {
    // The backend remembers for each connection who has entered his password. If the connection was replaced
    // meanwhile, everything is sent again, so that the password is checked on the new one.
    if (connection.connectionId === connectionId) throw error
    return create()
  })
}

export async function completeInvitation(
  client: { _id: string },
  record: SignUpRecord,
  professional: Professional,
  { tags }: SignUpLink,
): Promise<void> {
  const { _id } = professional
  const { name, surname, email, gender, originURL, phone, prefix, height, weight, target } = record
  const note = target ? `${t('singupform.SIGNUPOBJECTIVE')} ${target}` : ''
  const parQ = ([1, 2, 3, 4, 5, 6, 7] as const).map((place) => record[`parq${place}`])
  const birthdate = new Date(record.birthdate)
  const completed = {
    personalData: { name, surname, email, birthdate, gender, notes: note, parQ, originURL, phone, prefix },
    subscriptionData: {},
    evolution: { height, weight, goalText: note },
    consents: { terms: true, updateDate: now() },
    settings: { language: record.lang },
    ...(tags.length > 0 && { tags }),
  }
  await qvCall('updateClientSignup', client._id, completed, _id, email, 'client')
  // The client has joined by now: a failure from here on is shown, but doesn't stop the sign-up.
  await Promise.all([
    qvCall('addNoteNewClient', { note, client, prof: _id }),
    qvCall('sendMailInvitation', { prof: professional, _clientInfo: completed, sendPassword: false }),
    tags[0] !== undefined && applyTag(tags[0], _id, email),
  ]).catch(toastFailure)
}

async function applyTag(_tagName: string, _profId: string, email: string): Promise<void> {
  await qvCall('updateClientTagsOfProfessional', _profId)
  const tag = await qvCall('getTagsByName', { _tagName, _type: 'client', _profId })
  if (tag) await qvCall('automationsAssignClient', tag, _profId, email)
}
