import type { Methods } from '@/records'
import { API_USER } from '@/shell/api/user'

export type EmailCondition = ReturnType<Methods['checkEmailConditionToSignup']>

/**
 * What the password step has to do, depending on what the backend knows about the e-mail address. All are falsy until
 * that has been asked.
 */
export const SignupClientHelper = {
  getEmailCondition: API_USER.checkEmailConditionToSignup,
  validatePasswordForEmail: API_USER.clientPasswordCheck,
  hasToCreatePassword: (is?: EmailCondition) =>
    is && is.canContinue && !is.emailDomainExist && !is.clientProfessionalExist,
  hasToPutCurrentPassword: (is?: EmailCondition) =>
    is && is.canContinue && is.emailDomainExist && !is.clientProfessionalExist,
  /** The professional has added this client, who sets his password by a mailed link. */
  isInvited: (is?: EmailCondition) => is && is.canContinue && is.clientProfessionalExist,
  blockedToContinue: (is?: EmailCondition) => is && !is.canContinue,
}
