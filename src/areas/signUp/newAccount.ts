import { logIn } from '@/areas/accounts'
import { refuse } from '@/records'
import { accountReady } from '@/shell/account/account'
import { API_USER } from '@/shell/api/user'

/** Only who is logged in can have his record made. */
export async function logInAsNewcomer(email: string, password: string): Promise<void> {
  const { token } = await API_USER.loginWithQuelvoByToken(email, password, 'app')
  if (!token || !(await logIn(token))) refuse('not-signed-in')
  await accountReady()
}
