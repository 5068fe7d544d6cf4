import { dayMs, hourMs, job, type Context } from '@backend/engine'
import type { SignUp } from '@backend/engine/backendRecords'
import { hashOfSecret, newSecret } from './passwords'

export const forgetSignUp = job({
  run: ({ backendOnly }, id: string) => void backendOnly.SignUps.remove(id),
})

/** Remembers what a visitor has proved. By default this holds for an hour and for calls on the same connection. */
export function rememberSignUp(
  context: Context,
  signUp: Omit<SignUp, '_id'>,
  _id = context.connectionId,
  lastsMs = hourMs,
): void {
  const { backendOnly, now } = context
  backendOnly.SignUps.remove(_id)
  backendOnly.SignUps.insert({ _id, ...signUp })
  context.schedule(forgetSignUp, _id, new Date(now.getTime() + lastsMs), _id)
}

const keyLastsMs = 7 * dayMs

/**
 * The end of a link that is mailed to an invited person, and shows that the address is the person's own. Browsers don't
 * send the part after "#", so the key appears in no server's log.
 */
export function signUpKey(context: Context, professionalId: string, email: string): string {
  const { secret, hash } = newSecret()
  rememberSignUp(context, { professionalId, email }, hash, keyLastsMs)
  return `#${secret}`
}

export const isKeyOf = ({ backendOnly }: Pick<Context, 'backendOnly'>, email: string, key: string): boolean =>
  backendOnly.SignUps.get(hashOfSecret(key))?.email === email
