import { deviceSecret, logIn } from '@/areas/accounts'
import { refuse, type BegunSignUp } from '@/records'
import { accountReady } from '@/shell/account/account'
import { API_USER } from '@/shell/api/user'
import { currentUser, qvCall } from '@/shell/live'

/** Only who is logged in can have his record made. */
export async function logInAsNewcomer(email: string, password: string): Promise<void> {
  const { token } = await API_USER.loginWithQuelvoByToken(email, password, 'app', deviceSecret())
  if (!token || !(await logIn(token))) refuse('not-signed-in')
  await accountReady()
}

/**
 * To be called before a login is made, with what has been typed but for the password. Whoever is cut off before his
 * record stands is led back to this page by his next log-in, wherever that is, and finds it filled in.
 */
export async function keepSignUp(
  typed: object,
  into: Pick<BegunSignUp, 'invitation' | 'business'> = {},
): Promise<void> {
  await qvCall('keepSignUp', { ...into, search: location.search, typed: JSON.stringify(typed) })
}

/** What he had typed. */
export function keptSignUp<Typed extends object>(): Typed | undefined {
  const typed = currentUser()?.signUp?.typed
  return typed ? (JSON.parse(typed) as Typed) : undefined
}
