import { callerOf, isStaff, listOfLink, refuse, withoutPlan, type Client, type Professional } from '@/records'
import { clientAt } from '@backend/access'
import { accountByEmail, createAccount, isUnused } from '@backend/areas/accounts/logins'
import { checkNewPassword } from '@backend/areas/accounts/passwords'
import { countQuestion } from '@backend/areas/accounts/questions'
import { writePlan } from '@backend/areas/billing/subscriptions/customers'
import { validAddress } from '@backend/areas/clients/joining/addresses'
import { clientUnder } from '@backend/areas/clients/joining/logins'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { mailPasswordLink } from '@backend/areas/clients/oneClient'
import { completeInvitation, signUpClient, signUpFields } from '@backend/areas/signUp/newClients'
import {
  countSignUp,
  hashForVisitor,
  hasShownKey,
  hasVacancy,
  knowsPassword,
  pendingClient,
} from '@backend/areas/signUp/visitors'
import { is, type Context, type Secret, type Taken, type WaitingContext } from '@backend/engine'

const filledForm = is.object({
  ...signUpFields,
  email: validAddress,
  // Not `is.secret`, because the browser has to store the call until it is answered. A client who is signed in buys
  // without a password.
  password: is.optional(is.text(), ''),
  target: is.optional(is.text(2000), ''),
})

/** The form that a visitor fills in before he pays. It is ignored if the buyer is signed in. */
export const visitorForm = is.optional(filledForm)

type Form = Taken<typeof filledForm>

/** The hash of a visitor's new password, or the account whose password he has entered. */
export type Proof = { password?: string; userId?: string }

export async function proveVisitor(
  context: WaitingContext,
  seller: Professional,
  form: Form | undefined,
): Promise<Proof> {
  const { user, client } = context
  if (user || !form) return user && !client ? { userId: user._id } : {}
  const { email } = form
  const password = form.password as Secret
  countSignUp(context)
  countQuestion(context, email)
  // An invited client has no password yet. The key that was mailed to him proves who he is. If the seller has corrected
  // his address since, the key opens nothing, and whoever has it signs up like anybody else.
  const isOfClient = hasShownKey(context, email, seller._id) && clientUnder(context, email, seller._id)
  if (isOfClient || pendingClient(context, email, seller._id)) return {}
  const account = accountByEmail(context.store, email)
  if (!account) return { password: await hashForVisitor(context, checkNewPassword(password)) }
  return (await knowsPassword(context, email, password)) ? { userId: account._id } : refuse('wrong-password')
}

/** The buyer's client record with this seller, which is created if there is none. */
export function buyerOf(
  context: Context,
  seller: Professional,
  form: Form | undefined,
  proof: Proof,
): Client {
  const { store, user } = context
  const account = user ?? store.Users.get(proof.userId)
  if (account && isStaff(account) && !isUnused(context, account)) refuse('only-clients-buy')
  const known = clientAt(context, account, seller._id)
  if (known) return known
  // Older records lack this date. The new record would come before such a one, even if the client's card is declined.
  const { client: present } = callerOf(store, account?._id)
  if (present && !present.subscriptionData.joinedAt)
    writePlan(context, present._id, { joinedAt: present.createdAt })
  const clientId = context.client
    ? joinSignedIn(context, context.client, seller)
    : join(context, seller, form, proof)
  return store.Clients.get(clientId)!
}

/** The buyer's card may still be declined. Until he has paid, he goes on seeing the professional whom he has. */
const notPaidYet = { joinedAt: undefined }

/**
 * For a buyer who is the client of another professional. Only his name and address are copied: the rest stays with
 * that professional.
 */
function joinSignedIn(context: Context, { personalData }: Client, seller: Professional): string {
  const { name, surname } = personalData
  const account = context.user!
  const email = account.emails[0]!.address
  checkIsNew(context, seller, email)
  return addClient(context, seller, {
    account,
    personalData: { name, surname, email },
    subscriptionData: { plan_name: withoutPlan.guest, collaboratorId: [], ...notPaidYet },
    tags: [],
  })
}

function join(context: Context, seller: Professional, form: Form | undefined, proof: Proof): string {
  const { email, password: _, target, ...answers } = form ?? refuse('not-signed-in')
  const record = { ...answers, tags: listOfLink('tags', answers.originURL) }
  if (!proof.password && !proof.userId) return joinInvited(context, seller, { ...form!, ...record })
  checkIsNew(context, seller, email)
  if (proof.userId && proof.userId !== accountByEmail(context.store, email)?._id) refuse('not-allowed')
  if (proof.password)
    createAccount(context, { email, roles: ['client'], password: proof.password, unconfirmed: true })
  const clientId = signUpClient(context, seller, email, record, target)
  writePlan(context, clientId, notPaidYet)
  return clientId
}

/**
 * Refuses if the seller has a client with this address already. To use that record, the client first has to follow
 * the link that was mailed to him.
 */
function checkIsNew(context: Context, seller: Professional, email: string): void {
  if (clientUnder(context, email, seller._id)) refuse('invitation-first')
  if (!hasVacancy(context, seller)) refuse('no-vacancies')
}

/**
 * For a client whom the professional has invited. Buying doesn't sign him in: he sets his password by a mailed link.
 */
function joinInvited(context: Context, seller: Professional, form: Form): string {
  if (!hasShownKey(context, form.email, seller._id)) refuse('not-allowed')
  const client = clientUnder(context, form.email, seller._id) ?? refuse('not-allowed')
  // The invitation is complete already if the client's first card was declined and he tries another.
  if (!client.subscriptionData.pendingInvitation) return client._id
  const { name, surname, gender, phone, prefix, originURL, height, weight, target, lang, tags } = form
  const parQ = [form.parq1, form.parq2, form.parq3, form.parq4, form.parq5, form.parq6, form.parq7]
  const birthdate = new Date(form.birthdate)
  completeInvitation(context, seller, client, {
    personalData: { name, surname, gender, phone, prefix, originURL, birthdate, notes: '', parQ },
    evolution: { height, weight, goalText: target },
    settings: { language: lang },
    tags,
  })
  mailPasswordLink(context, context.store.Clients.get(client._id)!)
  return client._id
}
