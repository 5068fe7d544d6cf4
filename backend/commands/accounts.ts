/*
 * Finds the command by its first word and the account by the address that follows, then hands both
 * to one entry of a table, whose text is the answer. Either lookup throws before anything is
 * written. Locking and opening concern the hidden log-in record, while the entries about a
 * professional's own record share a helper that finds it or stops the command.
 */
import { accountByEmail, passwordLink } from '@backend/areas/accounts/logins'
import { activateApp, publishApp } from '@backend/areas/ownApp/building'
import { activateSubscription } from '@backend/areas/referrals/codes'
import { dayMs, type Context } from '@backend/engine'

const usage = `npm run account -- <command> <e-mail address>

  invalid    locks the account out, now and at every log-in
  valid      opens it again
  password   prints a link that sets a new password once, within a day
  paying     notes that a professional pays for the service; his price in euros may follow the address
  autopilot  notes that a professional finds his way in alone, so that a video welcomes him
  activate   says that the icon and splash screen which a professional has sent are in his app
  publish    says that he has an app of his own; its pages in the stores may follow, Android's first`

/** Commands with which the operator changes an account. */
export function runAccountCommand(context: Context, [command, email = '', ...more]: string[]): string {
  // Comparing with the table's own entries keeps a word like "constructor" from reaching an
  // inherited function, as indexing the object would.
  const run = Object.entries(commands).find(([name]) => name === command)?.[1]
  if (!run) throw new Error(usage)
  const account = accountByEmail(context.store, email)
  if (!account) throw new Error(`There is no account for "${email}"`)
  // The answers name the account's first stored address, not the text that was typed.
  return run(context, account._id, account.emails[0]!.address, more)
}

function leaderOf({ store }: Context, userId: string, address: string) {
  // A record that names a teamProfessional doesn't match, so its owner is turned away just like an
  // account without any professional record.
  const professional = store.Professionals.findOne({ userId, 'subscriptionData.teamProfessional': null })
  if (!professional) throw new Error(`${address} is no professional`)
  return professional
}

const commands: Record<string, (context: Context, id: string, address: string, more: string[]) => string> = {
  invalid({ backendOnly: hidden }, id, address) {
    hidden.Logins.update(id, { valid: false })
    return `${address} is locked out`
  },
  valid({ backendOnly: hidden }, id, address) {
    hidden.Logins.update(id, { valid: true })
    return `${address} can log in again`
  },
  password: (context, id) => passwordLink(context, id, dayMs),
  activate: activateApp,
  publish: publishApp,
  autopilot(context, userId, address) {
    const { _id } = leaderOf(context, userId, address)
    context.store.Professionals.update(_id, { 'auxProperties.starterAutopilot': true })
    return `${address} is welcomed by the video on his first visit`
  },
  paying(context, userId, address, [price]) {
    const professional = leaderOf(context, userId, address)
    // Accepts 29, 29.9 and 29.90, but neither 29,90 nor -5. Without a price, undefined is passed
    // on, which differs from a price of 0.
    if (price && !/^\d+(\.\d\d?)?$/.test(price)) throw new Error('A price is written like 29.90')
    activateSubscription(context, professional, price ? Number(price) : undefined)
    return `${address} counts as active`
  },
}
