import { refuse, type Client } from '@/records'
import { anybody } from '@backend/access'
import { accountByEmail, createAccount, emailAddress } from '@backend/areas/accounts/logins'
import { checkNewPassword } from '@backend/areas/accounts/passwords'
import { countQuestion } from '@backend/areas/accounts/questions'
import { emailCondition, isFree, validAddress } from '@backend/areas/clients/joining/addresses'
import { noteObjective } from '@backend/areas/clients/joining/newClients'
import { is, method, type Context } from '@backend/engine'
import { keepWithLogin } from './begun'
import { rememberSignUp } from '@backend/areas/accounts/signUps'
import { anyLeader, countSignUp, hashForVisitor, knowsPassword, signUpHere } from './visitors'

/** Methods that both staff and the sign-up form call. These versions run when the caller is signed out. */
export const signedOutSides = {
  checkEmailConditionToSignup: method({
    who: anybody,
    args: [emailAddress, anyLeader],
    run(context, email, leader) {
      countQuestion(context, email)
      return emailCondition(context, email, leader._id)
    },
  }),

  /** Creates a login. If the address has one already, it only checks the password and never changes it. */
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

  /**
   * Does nothing: `updateClientSignup` has sent the mail already. The client has no other way to sign in, and may
   * close the page before it makes this call.
   */
  sendMailInvitation: method({
    who: anybody,
    args: [is.ignored<{ prof: object; _clientInfo: object; sendPassword: false }>()],
    run: (context) => void justCompleted(context),
  }),

  /** Does nothing, since a visitor can't create tags. */
  updateClientTagsOfProfessional: method({
    who: anybody,
    args: [is.ignored()],
    run: (context) => void justCompleted(context),
  }),

  /**
   * Does nothing: the tags of the client's link were set together with his answers, and their automations have run.
   */
  automationsAssignClient: method({
    who: anybody,
    args: [is.object({ _id: is.id }), is.ignored(), is.ignored()],
    run: (context) => void justCompleted(context),
  }),
}

/** The client whose invitation was completed on this connection, whatever the arguments say. */
function justCompleted(context: Context): Client {
  return context.store.Clients.get(signUpHere(context).clientId) ?? refuse('not-allowed')
}
