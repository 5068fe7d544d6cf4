import { mayAddClients, refuse, teamOf, validFormatEmail } from '@/records'
import { staffWho, teamMember } from '@backend/access'
import { accountByEmail, emailAddress, worksHere } from '@backend/areas/accounts/logins'
import { countQuestion } from '@backend/areas/accounts/questions'
import { is, query, type ReadContext } from '@backend/engine'
import { clientUnder } from './logins'

export const validAddress = is.transformed(emailAddress, (email) =>
  validFormatEmail({ _email: email }) ? email : refuse('invalid-email'),
)

/** An address under which somebody can become a client of the caller's team. */
export const freeAddress = is.transformed(validAddress, (email, context) => {
  countQuestion(context, email)
  return isFree(context, email, teamOf(context)!) ? email : refuse('client-email-taken')
})

/** Whether somebody can become a client under his e-mail address. */
export const addresses = {
  /** False for an address that a professional or one of the team's clients already has. */
  checkValidEmail: query({
    who: staffWho(mayAddClients),
    args: [is.object({ email: emailAddress, profId: teamMember })],
    run(context, { email }) {
      countQuestion(context, email)
      return isFree(context, email, context.team)
    },
  }),

  checkEmailConditionToSignup: query({
    who: staffWho(mayAddClients),
    args: [emailAddress, teamMember],
    run(context, email) {
      countQuestion(context, email)
      return emailCondition(context, email, context.team)
    },
  }),
}

/**
 * `emailDomainExist`: the person has a login, whose password he should know. `clientProfessionalExist`: he is on this
 * professional's list of clients. Somebody who was only added there, and has never logged in, can still sign up.
 */
export function emailCondition(context: ReadContext, email: string, professionalId: string) {
  const account = accountByEmail(context.store, email)
  const client = clientUnder(context, email, professionalId)
  const isPending = client?.subscriptionData.pendingInvitation === true
  return {
    canContinue: !worksHere(context, account) && (isPending || !client),
    emailDomainExist: account !== undefined && !isPending,
    clientProfessionalExist: client !== undefined,
  }
}

export function isFree(context: ReadContext, email: string, professionalId: string): boolean {
  const { canContinue, clientProfessionalExist } = emailCondition(context, email, professionalId)
  return canContinue && !clientProfessionalExist
}
