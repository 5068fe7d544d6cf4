import { anybody } from '@backend/access'
import { is, method, type Context } from '@backend/engine'
import { rememberSignUp } from '@backend/areas/accounts/signUps'
import { countSignUp } from './visitors'

/**
 * Signing up takes two calls: one creates the login and one the record. If somebody is cut off between them, he finds
 * his way back when he signs in: what the page has in hand is stored with the login until the record exists.
 */
export const begun = {
  /** Called before the call that creates the login. */
  keepSignUp: method({
    who: anybody,
    args: [
      is.object({
        invitation: is.optional(is.id),
        business: is.optional(is.boolean),
        search: is.text(4000),
        typed: is.text(20_000),
      }),
    ],
    run(context, begun) {
      countSignUp(context)
      rememberSignUp(context, { begun })
    },
  }),
}

/**
 * Stores the unfinished sign-up with the login. Call it where a login is created, and where somebody without a record
 * begins again.
 */
export function keepWithLogin(context: Context, userId: string, subdomain?: string): void {
  const { store, backendOnly: hidden, connectionId } = context
  if (store.Clients.count({ userId }) > 0) return
  const { begun = { search: '', typed: '' } } = hidden.SignUps.get(connectionId) ?? {}
  store.Users.update(userId, { signUp: { ...begun, subdomain } })
}
