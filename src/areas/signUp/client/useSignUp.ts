import { ref } from 'vue'
import { useRouter } from 'vue-router'
import { Session } from '@/realtime'
import type { LeadType } from '@/records/signUp'
import { callWhileLoading, showMessage, showDone } from '@/shell/kit'
import { getAppliedLanguage, t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { randomId, refuse } from '@/store'
import { recordOf, type SignUpRecord } from './answers'
import { completeInvitation, createAccount } from './finish'
import { checkoutOf } from './link'
import { SignupClientHelper, type EmailCondition } from './signupClientHelper'
import { unfinished } from './unfinished'
import { useAnswers, type Opening } from './useAnswers'

/** One visitor's way through the form: his answers, what is asked of the backend between the steps, and the end. */
export function useSignUp({ professional, link, plan, addon, prefilled }: Opening) {
  const router = useRouter()
  const { _id } = professional
  const params = { subdomain: professional.personalData.subdomain! }
  const checkout = checkoutOf(link, params.subdomain)
  /** Where somebody who is a client already can log in and go on to the payment. */
  const logIn = checkout && { ...checkout, query: { ...checkout.query, login: 'true' } }
  // Without the hash, which holds the secret key: the professional can read this address.
  const originURL = location.href.replace(/#.*/, '')
  const { units, newcomer, answers, step, mayHavePaid } = useAnswers({ professional, link, prefilled })
  const condition = ref<EmailCondition>()
  /** The last password that was refused as not being that of the visitor's existing account. */
  const refused = ref<string>()

  const email = () => answers.email.trim().toLowerCase()

  /**
   * True if the professional has added a client with this e-mail address, and the visitor has not yet proved that the
   * address is his.
   */
  const needsKey = () =>
    !!SignupClientHelper.isInvited(condition.value) && !(prefilled && email() === link.email)

  function saveLead(_typeLead: LeadType, _idLead = randomId()): void {
    const person = { _email: email(), _name: answers.name, _surname: answers.surname }
    qvCall('saveLead', {
      ...person,
      _profId: _id,
      _product: plan ?? addon ?? null,
      _typeLead,
      _idLead,
    }).catch(console.error)
  }

  async function passesAccount(): Promise<boolean> {
    condition.value = await SignupClientHelper.getEmailCondition(email(), _id)
    if (!answers.terms) return false
    if (needsKey()) await mailKey()
    // Others are told this by the password step, which somebody with a login doesn't get.
    if (newcomer && SignupClientHelper.blockedToContinue(condition.value)) refuse('invitation-first')
    if (newcomer && needsKey()) {
      showMessage(t('singupform.MULTI_ACCOUNT.LINK_MAILED'))
      return false
    }
    return findsPlace()
  }

  async function mailKey(): Promise<void> {
    const { planId: product, addon, tags } = link
    await qvCall('mailSignUpLink', email(), _id, { product, addon, tags, originURL })
  }

  async function findsPlace(): Promise<boolean> {
    if (await hasPlace()) return true
    saveLead('limit_vacancies')
    await router.push({ name: 'checkoutNoVacancies', params })
    return false
  }

  /**
   * Whether the professional can take another client. One whom he has added already counts as a client, and a lead
   * needs no place. If the check fails, the visitor may go on.
   */
  async function hasPlace(): Promise<boolean> {
    const isUnlimited = Session.get('paymentsData')?.maxActiveClients === -1
    if (isUnlimited || link.mgmCampaign || SignupClientHelper.isInvited(condition.value)) return true
    return callWhileLoading('checkVacancies', _id).catch(() => true)
  }

  async function passesPassword(): Promise<boolean> {
    if (needsKey()) return false
    const { hasToPutCurrentPassword, validatePasswordForEmail, blockedToContinue } = SignupClientHelper
    if (!hasToPutCurrentPassword(condition.value)) return !blockedToContinue(condition.value)
    const { password } = answers
    const isRight = await validatePasswordForEmail(email(), _id, password)
    refused.value = isRight ? undefined : password
    return isRight
  }

  async function finish(): Promise<void> {
    // Read before the first call, because the visitor is told that what is entered later isn't sent.
    const record = {
      ...recordOf(answers, units, prefilled),
      originURL,
      idSession: randomId(),
      lang: getAppliedLanguage(),
    }
    if (newcomer && !(await passesAccount())) return
    condition.value = await SignupClientHelper.getEmailCondition(email(), _id)
    // The visitor may have finished the sign-up in another window, or the professional may have added him meanwhile:
    // the password step tells him so, and leads on.
    if (needsKey()) await mailKey()
    if (needsKey() || SignupClientHelper.blockedToContinue(condition.value))
      return void (step.value = 'password')
    // Somebody else may have taken the last place while the visitor was answering.
    if (!newcomer && !(await findsPlace())) return
    await (checkout ? goOnToPay(record) : join(record))
  }

  async function goOnToPay(record: SignUpRecord): Promise<void> {
    Session.set('formCompleted', record)
    if (prefilled && record.email === link.email) Session.set('signUpKey', link.key)
    saveLead('underpayment', record.idSession)
    countAs(plan ? 'cli_invitation_with_payment_plan' : 'cli_invitation_with_product')
    await router.push(checkout!)
  }

  async function join(record: SignUpRecord): Promise<void> {
    // The backend remembers the key only for the connection on which it was shown, and that may have been replaced.
    if (prefilled) await qvCall('showSignUpKey', link.key)
    const found = await callWhileLoading('accounts.client.findForSignup', record.email, _id)
    const invited = found?.subscriptionData.pendingInvitation ? found : undefined
    await (invited
      ? completeInvitation(invited, record, professional, link)
      : createAccount(record, professional, link))
    showDone(t('clients.clientside.swal.CONGRAT'), t('clients.clientside.swal.ACCOUNTCREATED'))
    Session.set('formCompleted', {
      email: record.email,
      lang: record.lang,
      ...(invited ? { passwordByMail: true } : { password: record.password }),
    })
    countAs('cli_invitation_without_payment_plan')
    await router.replace(newcomer ? { name: 'home' } : { name: 'checkoutCompleted', params })
    unfinished.value = null
  }

  function countAs(method: string): void {
    qvCall('setAmplitudeUserSignUpForm', professional, { method }).catch(console.error)
  }

  return {
    step,
    newcomer,
    logIn,
    answers,
    units,
    condition,
    needsKey,
    mayHavePaid,
    refused,
    saveLead,
    passesAccount,
    passesPassword,
    finish,
  }
}
