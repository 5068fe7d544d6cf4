import type { Methods } from '@/records'
import { API_USER } from '@/shell/api/user'

export type EmailCondition = ReturnType<Methods['checkEmailConditionToSignup']>

/** What the standing of an e-mail address means for the password step; nothing holds before it is known. */
export const SignupClientHelper = {
  getEmailCondition: API_USER.checkEmailConditionToSignup,
  validatePasswordForEmail: API_USER.clientPasswordCheck,
  hasToCreatePassword: (is?: EmailCondition) =>
    is && is.canContinue && !is.emailDomainExist && !is.clientProfessionalExist,
  hasToPutCurrentPassword: (is?: EmailCondition) =>
    is && is.canContinue && is.emailDomainExist && !is.clientProfessionalExist,
  /** His professional has added him: he sets his password by a mailed link. */
  isInvited: (is?: EmailCondition) => is && is.canContinue && is.clientProfessionalExist,
  blockedToContinue: (is?: EmailCondition) => is && !is.canContinue,
}
