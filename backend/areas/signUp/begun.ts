import { anybody } from '@backend/access'
import { is, method, type Context } from '@backend/engine'
import { countSignUp, rememberSignUp } from './visitors'

/**
 * Login and record are made by two calls, and people are cut off between them. What the page has in hand lies with the
 * login until then, so that whoever signs in without a record is led back to where he was.
 */
export const begun = {
  /** Comes before the call that makes the login. */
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

/** To be called where a login is made, and where somebody without a record begins again. */
export function keepWithLogin(context: Context, userId: string, subdomain?: string): void {
  const { store, backendOnly: hidden, connectionId } = context
  if (store.Clients.count({ userId }) > 0) return
  const { begun = { search: '', typed: '' } } = hidden.SignUps.get(connectionId) ?? {}
  store.Users.update(userId, { signUp: { ...begun, subdomain } })
}
