import { hasRole, refuse, type Client, type Professional } from '@/records'
import { Attempts, numberOfClients, signedIn } from '@backend/access'
import { hashPassword, inTurn } from '@backend/areas/accounts/passwords'
import { tryPassword } from '@backend/areas/accounts/signIn'
import {
  is,
  minuteMs,
  type Context,
  type ReadContext,
  type WaitingContext,
  type Secret,
} from '@backend/engine'
import type { SignUp } from '@backend/engine/backendRecords'

/**
 * A limit by network address. It is high because a whole gym may sign up from one address, and because each step of a
 * form counts: an invited client takes three.
 */
const signUpSteps = new Attempts(200, minuteMs / 6)

export const countSignUp = ({ address, now }: WaitingContext) => signUpSteps.use(address, now)

/** The id of a professional who leads a team. Visitors can't sign up with a collaborator. */
export const anyLeader = is.record(
  'Professionals',
  (_, { subscriptionData }) => !subscriptionData.teamProfessional,
  'not-found',
)

export function hasVacancy(context: ReadContext, { _id, paymentsData }: Professional): boolean {
  const most = paymentsData?.maxActiveClients ?? -1
  return most === -1 || numberOfClients(context, _id) < most
}

export const hashForVisitor = ({ address }: WaitingContext, password: Secret): Promise<string> =>
  inTurn(address, () => hashPassword(password))

/** Checks a password. Wrong ones count for the same limit as at the login. */
export async function knowsPassword(
  context: WaitingContext,
  email: string,
  password: Secret,
): Promise<boolean> {
  return (await tryPassword(context, email, password))?.valid === true
}

/** A client whom the professional has invited and who has not accepted yet. */
export function pendingClient(
  { store }: ReadContext,
  email: string,
  professionalId: string,
): Client | undefined {
  return store.Clients.findOne({
    'personalData.email': email,
    'subscriptionData.professionalId': professionalId,
    'subscriptionData.pendingInvitation': true,
  })
}

/** Whether the key that was mailed to this address has been entered on this connection. */
export function hasShownKey(
  { backendOnly: hidden, connectionId }: WaitingContext,
  email: string,
  professionalId: string,
): boolean {
  const shown = hidden.SignUps.get(connectionId)
  return shown?.email === email && shown.professionalId === professionalId
}

export const invitedHere = (context: Context, email: string, professionalId: string): Client | undefined =>
  hasShownKey(context, email, professionalId) ? pendingClient(context, email, professionalId) : undefined

/**
 * A signed-in professional, who may have no record yet. He may also have one already: if he was cut off and has
 * finished on another device, the first device repeats its call, which then changes nothing.
 */
export function newcomer(context: ReadContext) {
  const known = signedIn(context)
  return hasRole(known.user, 'professional') || context.professional ? known : refuse('not-allowed')
}

export function signUpHere({ backendOnly: hidden, connectionId }: Context): SignUp {
  return hidden.SignUps.get(connectionId) ?? refuse('not-allowed')
}
