import { refuse, type Client } from '@/records'
import { anybody } from '@backend/access'
import { accountByEmail, createAccount, emailAddress } from '@backend/areas/accounts/logins'
import { checkNewPassword } from '@backend/areas/accounts/passwords'
import { countQuestion } from '@backend/areas/accounts/questions'
import { emailCondition, isFree, validAddress } from '@backend/areas/clients/joining/addresses'
import { noteObjective } from '@backend/areas/clients/joining/newClients'
import { is, method, type Context } from '@backend/engine'
import { keepWithLogin } from './begun'
import { anyLeader, countSignUp, hashForVisitor, knowsPassword, rememberSignUp, signUpHere } from './visitors'

/** Methods of the team that the sign-up form calls, too: what they do for somebody who is signed out. */
export const signedOutSides = {
  checkEmailConditionToSignup: method({
    who: anybody,
    args: [emailAddress, anyLeader],
    run(context, email, leader) {
      countQuestion(context, email)
      return emailCondition(context, email, leader._id)
    },
  }),

  /** Makes the login or, where there is one, checks its password. It never changes one. */
  'accounts.user.create': method({
    who: anybody,
    args: [validAddress, is.secret(), anyLeader],
    async prepare(context, email, password, leader) {
      countSignUp(context)
      countQuestion(context, email)
      if (!isFree(context, email, leader._id)) refuse('address-in-use')
      const account = accountByEmail(context.store, email)
      if (!account) return { password: await hashForVisitor(context, checkNewPassword(password)) }
      return (await knowsPassword(context, email, password))
        ? { userId: account._id }
        : refuse('wrong-password')
    },
    run(context, email, _password, leader) {
      const { password } = context.prepared
      const userId =
        context.prepared.userId ??
        createAccount(context, { email, roles: ['client'], password, unconfirmed: true })._id
      keepWithLogin(context, userId, leader.personalData.subdomain)
      rememberSignUp(context, { professionalId: leader._id, userId })
    },
  }),

  addNoteNewClient: method({
    who: anybody,
    args: [
      is.object({ note: is.optional(is.text(2000), ''), client: is.ignored<object>(), prof: is.ignored() }),
    ],
    run(context, { note }) {
      countSignUp(context)
      noteObjective(context, justCompleted(context), note)
    },
  }),

  /** `updateClientSignup` has mailed it: he has no other way in, and may have closed the page since. */
  sendMailInvitation: method({
    who: anybody,
    args: [is.ignored<{ prof: object; _clientInfo: object; sendPassword: false }>()],
    run: (context) => void justCompleted(context),
  }),

  /** A visitor brings no new tags, so there are none to make. */
  updateClientTagsOfProfessional: method({
    who: anybody,
    args: [is.ignored()],
    run: (context) => void justCompleted(context),
  }),

  /** Those of his link came with his answers, and what they set off with them. */
  automationsAssignClient: method({
    who: anybody,
    args: [is.object({ _id: is.id }), is.ignored(), is.ignored()],
    run: (context) => void justCompleted(context),
  }),
}

/** The client whose invitation this connection has completed, whomever the arguments name. */
function justCompleted(context: Context): Client {
  return context.store.Clients.get(signUpHere(context).clientId) ?? refuse('not-allowed')
}
