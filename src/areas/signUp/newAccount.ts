import { deviceSecret, logIn } from '@/areas/accounts'
import { Session } from '@/realtime'
import { refuse, type BegunSignUp } from '@/records'
import { accountReady } from '@/shell/account/account'
import { API_USER } from '@/shell/api/user'
import { currentUser, qvCall } from '@/shell/live'

/** Logs a new user in, because his record can only be created by a logged-in user. */
export async function logInAsNewcomer(email: string, password: string): Promise<void> {
  const { token } = await API_USER.loginWithQuelvoByToken(email, password, 'app', deviceSecret())
  if (!token || !(await logIn(token))) refuse('not-signed-in')
  // A page that was asked for before the sign-up would otherwise open at a later log-in.
  Session.clear('routeWhenLogin')
  await accountReady()
}

/**
 * Creates the login of a professional or collaborator. `key` is the end of a mailed invitation's link. If the address
 * has a login already that nobody uses, perhaps because a coach has added the person as a client, its owner is mailed a
 * link that leads back to this sign-up.
 */
export async function createStaffLogin(email: string, password: string, key?: string): Promise<void> {
  try {
    await qvCall('userSignup', email, password, 'professional', key)
  } catch (error) {
    if ((error as { reason?: string }).reason === 'email-unused') await qvCall('sendResetPwdEmail', email)
    throw error
  }
}

/**
 * Call it before creating a login, with everything that was typed except the password. If the sign-up is interrupted
 * before the person's record exists, the next log-in, on any device, leads back to this page and fills the form in.
 */
export async function keepSignUp(
  typed: object,
  into: Pick<BegunSignUp, 'invitation' | 'business'> = {},
): Promise<void> {
  await qvCall('keepSignUp', { ...into, search: location.search, typed: JSON.stringify(typed) })
}

/** What the person had typed before the sign-up was interrupted. */
export function keptSignUp<Typed extends object>(): Typed | undefined {
  const typed = currentUser()?.signUp?.typed
  return typed ? (JSON.parse(typed) as Typed) : undefined
}
